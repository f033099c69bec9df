import { inject, Pipe, PipeTransform } from '@angular/core';
import { OrvDateService } from '@core/dates/orv-date.service';

/** How long ago something was written: "3 d", "5 h" or "12 m". A text that is no date stays as it is. */
@Pipe({ name: 'tempoAbreviado', pure: false }) // the text grows old while the date stays the same
export class TempoAbreviadoPipe implements PipeTransform {
  private readonly datas = inject(OrvDateService);

  transform(data: string | null | undefined): string {
    if (!data) {
      return '';
    }
    const { hoje } = this.datas;
    const minutos = this.datas.minutosEntreDatas(hoje, data);
    if (Number.isNaN(minutos)) {
      return data;
    }
    const [dias, horas] = [this.datas.diasEntreDatas(hoje, data), this.datas.horasEntreDatas(hoje, data)];
    return dias ? `${dias} d` : horas ? `${horas} h` : `${minutos} m`;
  }
}
