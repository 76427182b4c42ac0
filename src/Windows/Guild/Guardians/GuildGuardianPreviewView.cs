/*
 * Shows one guardian either as a model or as a table of values. OnCreate makes a row for each
 * status type and must have run before SetData, which looks the rows up in barDic. Both public
 * SetData methods lead to the private one, which works out the strength with the facility bonuses,
 * fills the rows and then starts the model if the monster has changed.
 */
using System.Globalization;
using GELM.Preview;
using static GELM.GuildGuardianStatus;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows a guardian's model, or its status values with the bonuses that members get from them.</summary>
public sealed class GuildGuardianPreviewView : Component
{
    [Bound] Toggle _previewToggle = null!, _statusToggle = null!;
    [Bound] SceneObject _previewRoot = null!, _statusRoot = null!;
    [Bound] ModelViewer _previewModelViewer = null!;
    [Bound] Text _levelText = null!;
    [Bound] GuildGuardianPreviewStatusBar _originBar = null!;

    readonly Dictionary<StatusType, GuildGuardianPreviewStatusBar> barDic = [];
    /// <summary>
    /// The monster whose model was started last, or null when the viewer has been cleared.
    /// </summary>
    MonsterElement? shown;

    public void SetData(GuildGuardianBreedingData guardian, GuildGuardianFacilityBuffData buff) =>
        SetData(guardian.monsterElement, guardian.infoListElement, guardian.guardianData, buff);

    /// <summary>Shows a guardian that is not summoned yet, with the values that it will have at first.</summary>
    public void SetData(MonsterElement? monster, GuildGuardianFacilityBuffData buff) =>
        SetData(monster, GlobalResources.instance.guildGuardianInfoListData.Find(monster?.monster_no ?? 0), default, buff);

    protected override void OnCreate()
    {
        foreach (var type in all)
        {
            var bar = _originBar.AddCopy();
            barDic[type] = bar;
            bar.titleText.Value = GetTitleText(type);
            SpritePackManager.instance.GetSprite(bar.icon, SpritePackManager.AtlasType.Icon, GetMainSpriteAtlasName(type));
        }
        // Sharing a group makes the toggles exclude each other, and each one shows or hides its
        // own root.
        var toggles = Get<ToggleGroup>();
        _previewToggle.Group = toggles;
        _statusToggle.Group = toggles;
        _previewToggle.OnValueChanged.Add(isOn => _previewRoot.Active = isOn);
        _statusToggle.OnValueChanged.Add(isOn => _statusRoot.Active = isOn);
    }

    /// <summary>
    /// A guardian that is not summoned yet arrives as a default value, with no experience and no
    /// status points, which yields its starting values.
    /// </summary>
    void SetData(MonsterElement? monster, GuildGuardianInfoListElement? info, GuardianData guardian, GuildGuardianFacilityBuffData buff)
    {
        if (monster is null || info is null)
        {
            // Without this, the same monster coming next would count as already shown and the
            // viewer would stay empty.
            shown = null;
            _previewModelViewer.Clear();
            return;
        }
        ShowLevel(guardian.exp);
        var strength = GuardianStrength.Of(monster, info, guardian, buff);
        var gift = strength.ForMembers;
        Show(StatusType.Hp, $"{strength.Hp:#,0}", gift.Hp);
        Show(StatusType.Atk, $"{strength.Atk:#,0}～{strength.MostAtk:#,0}", gift.Atk);
        Show(StatusType.MAtk, $"{strength.MAtk:#,0}～{strength.MostMAtk:#,0}", gift.MAtk);
        Show(StatusType.Def, $"{strength.Def:#,0}", gift.Def);
        Show(StatusType.MDef, $"{strength.MDef:#,0}", gift.MDef);
        // The Cri row shows the hit value, in keeping with its icon, status_HIT.
        Show(StatusType.Cri, $"{strength.Hit:#,0}", gift.Hit);
        // The values above are refreshed on each call, but the model keeps running if the monster
        // is the same, as after a reload of the page.
        if (shown == monster)
            return;
        shown = monster;
        _previewModelViewer.PreviewStart(new PreviewStarterAssetBundle
        {
            previewSettingElement = GlobalResources.instance.previewSettingData.Find(info.previewID),
            resource_path = $"{GameConstants.RESOURCE_PATH_MOB}{monster.msh_name}/{monster.msh_name}",
        });
        _previewModelViewer.enablePreview = true;
    }

    void ShowLevel(long exp)
    {
        var levels = GlobalResources.instance.guardianLevelsData;
        // Leaves the label as it is if the table has no level for this experience.
        if (levels.Find(exp) is not { } level)
            return;
        // Null at the highest level, and then the label has no second line. Otherwise that line
        // shows what is missing: with 240 now and 300 needed for the next level, it is 60.
        var next = levels.FindFromLevel(level.level + 1);
        _levelText.Value = $"Lv{level.level}" + (next is null ? "" : $"\n<size=22>{GetStringTable(GuildGuardianUI39)}{next.exp - exp:#,0}</size>");
    }

    void Show(StatusType type, string value, long gift)
    {
        barDic[type].valueText.Value = value;
        // The three parts of the format are for positive, negative and zero: 1500 becomes +1,500,
        // -20 stays -20 and 0 gets no sign. The invariant culture keeps the comma in every
        // language.
        barDic[type].giftText.Value = gift.ToString("+#,0;-#,0;0", CultureInfo.InvariantCulture);
    }
}

/// <summary>A status value of the guardian, and the bonus that members get from it.</summary>
public sealed class GuildGuardianPreviewStatusBar : Component
{
    [field: Bound] public Image icon { get; } = null!;
    [field: Bound] public Text titleText { get; } = null!;
    [field: Bound] public Text valueText { get; } = null!;
    [field: Bound] public Text giftText { get; } = null!;
}
