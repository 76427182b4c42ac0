/// <summary>A job in the list. Those that are still out of reach are dim, but can be looked at.</summary>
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

/// <summary>What the jobs below it have in common: their rank, or the first job of their line.</summary>
public sealed class JobRankCell : Component
{
    [Bound] Text _jobRankName = null!;

    public void UpdateContent(int jobRank) => _jobRankName.Value = GlobalResources.instance.jobData.GetJobRankName(jobRank);
    public void UpdateContent(JobElement baseJobElement) =>
        _jobRankName.Value = StringTable.GetStringTable(StringTable.TableData.ItemDetailUI54, baseJobElement.shortname);
}

/// <summary>A skill with which a job is shown.</summary>
public sealed class JobSkillIcon : Component
{
    [Bound] Toggle _toggle = null!;
    [Bound] AtlasImage _icon = null!;

    public Toggle toggle => _toggle;

    public void Show(SkillItemElement skill) => AtlasResources.inst.SetSkillSpriteAtlas(_icon, skill.icon_texture_name);
}
