namespace OverheadPanel;

/// <summary>Whose it is and how many hit points are left. Large monsters have two layers, one above the other.</summary>
public sealed class OverheadLifebar : Component
{
    public static readonly Color AllyLifebarColor = Color.Rgb(0x63CB74), EnemyLifebarColor = Color.Rgb(0xEE5A4B);

    public static readonly Color MultibarColor0to25per = Color.Rgb(0xEE5A4B), MultibarColor25to50per = Color.Rgb(0xF0943C),
        MultibarColor50to75per = Color.Rgb(0xF5C04A), MultibarColor75to100per = Color.Rgb(0x8CCB5E);

    [Bound] Image gauge1 = null!;
    [Bound] Image? gauge2;
    [Bound] Text? nameLabel, guildLabel, soloRankingTrophyLabel;

    public FieldPlayerController? parentCtrl { get; set; }

    /// <summary>The hit points with their frame.</summary>
    public GroupState gauge => gauge1.Object.Parent!.GroupState;
    public Vector2 gaugeSize => gauge1.Object.Parent!.Rect.Size;

    /// <summary>Shows everything anew.</summary>
    public void InitDisplay(bool dispLifebar, bool dispNameLabel)
    {
        nameType = NameSettingType.None;
        UpdateDisplay(dispLifebar, dispNameLabel);
    }

    public void UpdateDisplay(bool dispLifebar, bool dispNameLabel)
    {
        if (dispNameLabel)
            UpdateName();
        if (dispLifebar)
        {
            LifeBarColorChange();
            UpdateHpRate();
        }
        nameLabel?.Object.Active = dispNameLabel;
        guildLabel?.Object.Active = dispNameLabel && guildLabel.Value.Length > 0;
        soloRankingTrophyLabel?.Object.Active = dispNameLabel && soloRankingTrophyLabel.Value.Length > 0;
        gauge1.Object.Parent!.Active = dispLifebar;
    }

    public void ResetDisplay()
    {
        parentCtrl = null;
        nameType = NameSettingType.None;
        nameLabel?.Value = "";
        guildLabel?.Value = "";
        soloRankingTrophyLabel?.Value = "";
    }

    public void UpdateHpRate() => SetHpRate((parentCtrl?.stHpRate ?? 0) * 0.01f);

    public void SetHpRate(float rate)
    {
        rate = Math.Clamp(rate, 0, 1);
        if (gauge2 is null)
        {
            gauge1.FillAmount = rate;
            return;
        }
        var isUpper = rate > 0.5f;
        gauge1.FillAmount = isUpper ? 1 : rate * 2;
        gauge2.FillAmount = isUpper ? (rate - 0.5f) * 2 : 0;
        gauge1.Color = rate > 0.25f ? MultibarColor25to50per : MultibarColor0to25per;
        gauge2.Color = rate > 0.75f ? MultibarColor75to100per : MultibarColor50to75per;
    }

    public void LifeBarColorChange() =>
        SetLifebarColor(parentCtrl?.teamType == PlayerController.inst.teamType ? AllyLifebarColor : EnemyLifebarColor);

    public void SetLifebarColor(Color color)
    {
        if (gauge2 is null)
            gauge1.Color = color;
    }

    public void SetNameAlpha(float alpha)
    {
        nameLabel?.Color = nameLabel.Color with { A = alpha };
        guildLabel?.Color = guildLabel.Color with { A = alpha };
    }

    // A name's colour says what its owner is to the player.

    public enum NameSettingType
    {
        None, Normal, Party, Mob, MobRein, MobTargeting, MobPvAlly, MobPvEnemy, PvpAlly, PvpEnemy, PvpWatching, SiegeAlly, SiegeFortOwner, SiegeEnemy,
        MobFarAbove,
    }

    public readonly record struct NameLabelSetting(Color nameColor, bool dispGuildName, bool dispSoloRankingTrophyName, bool enableEventStaffColor);

    /// <summary>Monsters this many levels above the player had better be left alone.</summary>
    const int FarAbove = 5;

    static readonly Color white = Color.White, green = Color.Rgb(0x8FE39B), red = Color.Rgb(0xFF7A6B), Pink = Color.Rgb(0xFFA79A), yellow = Color.Rgb(0xFFDD8F);

    public static readonly Dictionary<NameSettingType, NameLabelSetting> NameSettingDict = new()
    {
        [NameSettingType.Normal] = new(white, true, true, true),
        [NameSettingType.Party] = new(green, true, true, true),
        [NameSettingType.Mob] = new(white, false, false, false),
        [NameSettingType.MobRein] = new(yellow, false, false, false),
        [NameSettingType.MobTargeting] = new(Pink, false, false, false),
        [NameSettingType.MobFarAbove] = new(red, false, false, false),
        [NameSettingType.MobPvAlly] = new(green, false, false, false),
        [NameSettingType.MobPvEnemy] = new(red, false, false, false),
        [NameSettingType.PvpAlly] = new(green, true, true, false),
        [NameSettingType.PvpEnemy] = new(Pink, true, true, false),
        [NameSettingType.PvpWatching] = new(white, true, true, true),
        [NameSettingType.SiegeAlly] = new(green, true, true, false),
        [NameSettingType.SiegeFortOwner] = new(Pink, true, true, false),
        [NameSettingType.SiegeEnemy] = new(white, true, true, false),
    };

    public NameSettingType nameType { get; set; }

    public NameSettingType GetSettingType()
    {
        if (parentCtrl is not { } owner)
            return NameSettingType.Normal;
        if (owner.IsMob && !owner.summonMobInfo.isSummonMob)
            return PlayerController.inst.playerCamera.TargetCameraWork.target == owner ? NameSettingType.MobTargeting
                : owner.stBaseLevel >= PlayerController.inst.playerStatus.level + FarAbove ? NameSettingType.MobFarAbove
                : owner.monster is { is_reincarnation_mob: true } ? NameSettingType.MobRein : NameSettingType.Mob;
        if (GameSystem.inst.dungeonController is { enableNameColorChange: true } room && room.GetNameType(owner) is { } side)
            return side;
        var partyMember = owner.IsMob ? owner.summonMobInfo.ownerCharaNo : owner.playerNo;
        return !owner.IsOwnPC && PartyManager.inst is { } party && party.IsPartyMember(partyMember) ? NameSettingType.Party : NameSettingType.Normal;
    }

    public void SetNameSetting(NameSettingType type, NameLabelSetting setting)
    {
        if (parentCtrl is not { } owner)
            return;
        // A player's name may hold no colours and sizes.
        nameLabel?.Value = owner.IsMob ? GetMonsterName(owner) : SceneManager.inst.isCurrentTutorialMap ? "" : Markup.Escape(owner.playerName);
        nameLabel?.Color = setting.enableEventStaffColor && owner.eventstaff_type > 0 ? yellow : setting.nameColor;
        guildLabel?.Value = setting.dispGuildName ? Markup.Escape(owner.guildName) : "";
        soloRankingTrophyLabel?.Value = setting.dispSoloRankingTrophyName
            && GlobalResources.instance.soloRankingTrophyData.Find(owner.soloRankingTrophyId) is { } trophy ? $"<color=yellow>{trophy.name}</color>" : "";
    }

    void UpdateName()
    {
        var type = GetSettingType();
        if (type == nameType)
            return;
        SetNameSetting(type, NameSettingDict[type]);
        nameType = type;
    }

    static string GetMonsterName(FieldPlayerController owner)
    {
        var rank = owner.combatRank > 0 ? $"★{owner.combatRank}" : "";
        return owner.playerName + rank + (owner.stBaseLevel > 0 ? $" Lv{owner.stBaseLevel}" : "");
    }
}
