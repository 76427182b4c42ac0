using System.Collections;

// Preview of a job: a character in its usual clothes performs the job's skills one after the other.
public partial class JobChangeContentViewController
{
    readonly List<(SkillItemElement skill, Toggle icon)> dispSkills = [];
    TaskHandle? preview, performance;

    void StartPreview(JobElement job)
    {
        performance?.Stop();
        RestartTask(ref preview, Preview(job));
    }

    IEnumerator Preview(JobElement job)
    {
        contentView.skillArea.Active = false;
        dispSkills.Clear();
        yield return contentView.avatarViewer.PreviewStart(LookOf(job));
        ShowSkills(job);
        if (dispSkills.Count > 0)
            dispSkills[0].icon.IsOn = true;
    }

    /// <summary>Appearance for the preview: the job's usual clothes, with the player's own face.</summary>
    internal static AvatarDisplay LookOf(JobElement job)
    {
        var examples = Tables.jobExampleAvatarData;
        var own = PlayerController.inst.ownAvatarDisplay;
        if ((examples.Find(job.id, own.sex_no) ?? examples.Find(Tables.jobData.FindBaseJobElement(job.id)?.id ?? 0, own.sex_no)) is not { } example)
            return own;
        var look = example.avatarDisplay.Clone();
        look.face_id_org = look.face_id_org > 0 ? look.face_id_org : own.face_id_org;
        look.hair_id_org = look.hair_id_org > 0 ? look.hair_id_org : own.hair_id_org;
        look.body_color_id_org = look.body_color_id_org > 0 ? look.body_color_id_org : own.body_color_id_org;
        look.hair_color_id_org = look.hair_color_id_org > 0 ? look.hair_color_id_org : own.hair_color_id_org;
        return look;
    }

    void ShowSkills(JobElement job)
    {
        contentView.skillIcon.Object.Parent!.ClearCopies();
        foreach (var skill in Tables.featurePreviewSkillData.Find(job.id).Select(no => Tables.skillItemData.Find(no)).OfType<SkillItemElement>())
        {
            var icon = contentView.skillIcon.AddCopy();
            icon.Show(skill);
            icon.toggle.OnValueChanged.Add(isOn =>
            {
                if (isOn)
                    OnClickSkillButton(skill);
            });
            dispSkills.Add((skill, icon.toggle));
        }
        contentView.skillArea.Active = dispSkills.Count > 0;
    }

    void OnClickSkillButton(SkillItemElement skill)
    {
        contentView.skillDescriptionText.Value = $"{skill.japanese_name}\n{new SkillDescription(skill).GetDescriptionText()}";
        contentView.skillDescriptionScrollRect.VerticalNormalizedPosition = 1;
        RestartTask(ref performance, Perform(skill));
    }

    IEnumerator Perform(SkillItemElement skill)
    {
        if (contentView.avatarViewer.skillPreviewObj is not { isLoading: false } performer)
            yield break;
        var steps = SkillElement.GetSkillElementsAddDeriveSkills(skill.GetSkillIds(), performer.rightAvatarWeaponType, performer.leftAvatarWeaponType);
        if (SceneManager.inst.graphicConfig.GetEffectQualityType(performer) != Config.GraphicConfig.QualityType.None)
        {
            foreach (var effect in SkillElement.GetEffectsBySkills(steps))
                yield return EffectManager.instance.LoadEffectResource(null, effect, isResident: true);
        }
        performer.StartSkill(steps, SkillControler.ChainType.None);
        yield return new Until(() => !performer.Exists() || !performer.isAttacking);
        var next = dispSkills.FindIndex(shown => shown.skill == skill) + 1;
        // Selects the icon of the next skill, which starts that skill and ends this coroutine.
        if (performer.Exists() && dispSkills.Count > 1)
            dispSkills[next % dispSkills.Count].icon.IsOn = true;
        else if (performer.Exists())
            OnClickSkillButton(skill);
    }
}
