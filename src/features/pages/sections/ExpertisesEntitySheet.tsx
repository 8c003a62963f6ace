import { Label, LabelRow } from '@/components/entity/page/Label';
import { SectionBox, SectionGroup } from '@/components/entity/page/Section';
import type { PublicInformationRecord } from '@/models/PublicInformation';

export const ExpertisesEntitySheet = ({ infos }: { infos: PublicInformationRecord }) =>
  infos.expertises?.length ? (
    <SectionBox>
      <SectionGroup title="Expertises" iconName="stethoscope">
        <LabelRow>
          {infos.expertises.map(({ id, name }, index) => (
            <Label key={id ?? index} text={name ?? ''} />
          ))}
        </LabelRow>
      </SectionGroup>
    </SectionBox>
  ) : null;
