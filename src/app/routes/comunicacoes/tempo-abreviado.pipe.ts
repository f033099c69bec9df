import { inject, Pipe, PipeTransform } from '@angular/core';
import { OrvDateService } from '@core/dates/orv-date.service';

/** How long ago something was written: "3 d", "5 h" or "12 m". */
@Pipe({ name: 'tempoAbreviado', pure: false }) // the text grows old while the date stays the same
export class TempoAbreviadoPipe implements PipeTransform {
  private readonly datas = inject(OrvDateService);

  transform(data: string | null | undefined): string {
    if (!data) {
      return '';
    }
    const { hoje } = this.datas;
    const [dias, horas] = [this.datas.diasEntreDatas(hoje, data), this.datas.horasEntreDatas(hoje, data)];
    return dias ? `${dias} d` : horas ? `${horas} h` : `${this.datas.minutosEntreDatas(hoje, data)} m`;
  }
}
