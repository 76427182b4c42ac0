/// <summary>Cell for a job in the list. Jobs that cannot be taken yet are dim, but can be looked at.</summary>
public sealed class JobCell : Component
{
    static readonly Color OutOfReach = new(0.5f, 0.5f, 0.5f);

    [Bound] Toggle _toggle = null!;
    [Bound] Image _jobImage = null!;
    [Bound] Text _jobName = null!;

    public Toggle toggle => _toggle;

    public void UpdateContent(Action<JobElement> onClickAction, JobElement jobElement, bool available)
    {
        SpritePackManager.instance.GetSprite(_jobImage, SpritePackManager.AtlasType.FeatureButton, $"feature_button{jobElement.id}");
        _jobName.Value = jobElement.name;
        _jobImage.Color = available ? Color.White : OutOfReach;
        _jobName.Alpha = available ? 1 : 0.5f;
        _toggle.OnValueChanged.Clear();
        _toggle.OnValueChanged.Add(isOn =>
        {
            if (isOn)
                onClickAction(jobElement);
        });
    }
}

/// <summary>Heading for the jobs below it: their rank, or the first job of their job line.</summary>
public sealed class JobRankCell : Component
{
    [Bound] Text _jobRankName = null!;

    public void UpdateContent(int jobRank) => _jobRankName.Value = GlobalResources.instance.jobData.GetJobRankName(jobRank);
    public void UpdateContent(JobElement baseJobElement) =>
        _jobRankName.Value = StringTable.GetStringTable(StringTable.TableData.ItemDetailUI54, baseJobElement.shortname);
}

/// <summary>Icon of one of the skills that introduce a job.</summary>
public sealed class JobSkillIcon : Component
{
    [Bound] Toggle _toggle = null!;
    [Bound] AtlasImage _icon = null!;

    public Toggle toggle => _toggle;

    public void Show(SkillItemElement skill) => AtlasResources.inst.SetSkillSpriteAtlas(_icon, skill.icon_texture_name);
}
