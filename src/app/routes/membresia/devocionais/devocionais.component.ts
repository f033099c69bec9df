import { DecimalPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { NavController } from '@ionic/angular/nav-controller';
import { features_membresia } from '@app/shared/infra/features/membresia';
import { CacheHelperService } from '@app/shared/infra/requisicoes/cache-helper.service';
import { ListaDaTela } from '@app/shared/leitura/lista-da-tela';
import { SharedModule } from '../../../shared/shared.module';
import { Devocional, DevocionalService } from './devocional.service';

/** The reading plans of the church, and how far the person has come in each. */
@Component({
  selector: 'app-devocionais',
  imports: [DecimalPipe, SharedModule],
  providers: [CacheHelperService],
  templateUrl: './devocionais.component.html',
  styleUrl: './devocionais.component.scss',
})
export default class DevocionaisComponent implements ViewWillEnter {
  private readonly cache = inject(CacheHelperService);
  private readonly nav = inject(NavController);
  private readonly service = inject(DevocionalService);

  protected readonly devocionais = new ListaDaTela(() => this.service.obterDevocionaisAtivos());

  ionViewWillEnter(): void {
    const { mudou } = this.service;
    if (this.cache.deveCarregar(mudou() ? 0 : undefined)) {
      mudou.set(false);
      this.devocionais.ler();
    }
  }

  protected acessarDevocional({ codigo }: Devocional): void {
    void this.nav.navigateForward([features_membresia.devocionais.detalhes.url, codigo]);
  }
}
