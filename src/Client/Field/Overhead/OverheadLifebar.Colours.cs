namespace OverheadPanel;

// The colour of a name shows whether the character is the player's friend or enemy.
public partial class OverheadLifebar
{
    public enum NameSettingType
    {
        None, Normal, Party, Mob, MobRein, MobTargeting, MobPvAlly, MobPvEnemy, PvpAlly, PvpEnemy, PvpWatching, SiegeAlly, SiegeFortOwner, SiegeEnemy,
        MobFarAbove,
    }

    public readonly record struct NameLabelSetting(Color nameColor, bool dispGuildName, bool dispSoloRankingTrophyName, bool enableEventStaffColor);

    /// <summary>Number of levels above the player's level from which on the colour of a monster's name is a warning.</summary>
    const int FarAbove = 5;

    // Friends are greenish blue instead of green, which some players cannot tell from the opponents' red.
    static readonly Color white = Color.White, green = Color.Rgb(0x7FD1C7), red = Color.Rgb(0xFF7A6B), Pink = Color.Rgb(0xFFA79A), yellow = Color.Rgb(0xFFDD8F);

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
        [NameSettingType.PvpEnemy] = new(red, true, true, false),
        [NameSettingType.PvpWatching] = new(white, true, true, true),
        [NameSettingType.SiegeAlly] = new(green, true, true, false),
        [NameSettingType.SiegeFortOwner] = new(red, true, true, false),
        [NameSettingType.SiegeEnemy] = new(white, true, true, false),
    };

    public NameSettingType nameType { get; set; }

    public NameSettingType GetSettingType()
    {
        if (parentCtrl is not { } owner)
            return NameSettingType.Normal;
        if (owner.IsMob && !owner.summonMobInfo.isSummonMob)
            return PlayerController.inst.playerCamera.TargetCameraWork.target == owner ? NameSettingType.MobTargeting
                : owner.monster is { is_reincarnation_mob: true } ? NameSettingType.MobRein
                : owner.stBaseLevel >= PlayerController.inst.playerStatus.level + FarAbove ? NameSettingType.MobFarAbove : NameSettingType.Mob;
        if (GameSystem.inst.dungeonController is { enableNameColorChange: true } room && room.GetNameType(owner) is { } side)
            return side;
        var partyMember = owner.IsMob ? owner.summonMobInfo.ownerCharaNo : owner.playerNo;
        return !owner.IsOwnPC && PartyManager.inst is { } party && party.IsPartyMember(partyMember) ? NameSettingType.Party : NameSettingType.Normal;
    }

    public void SetNameSetting(NameSettingType type, NameLabelSetting setting)
    {
        if (parentCtrl is not { } owner)
            return;
        // Escapes players' names, because they could contain markup for colours and sizes.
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
