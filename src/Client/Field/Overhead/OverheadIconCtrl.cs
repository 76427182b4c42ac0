using System.Collections;
using static OfficialPvElement;
using static OverheadPanel.OverheadIconCtrl.IconPositionType;
using static OverheadPanel.OverheadIconCtrl.IconType;

namespace OverheadPanel;

/// <summary>The small icons beside name and guild.</summary>
public sealed class OverheadIconCtrl : Component
{
    const float IconSize = 28;

    public enum IconPositionType { NameLeft, NameRight, GuildNameLeft, GuildNameRight }

    [Flags]
    public enum IconType
    {
        PROPERTY = 1,
        ORDER = 2,
        TOWER = 4,
        WVW = 8,
        EV201509 = 16,
        REINCARNATION = 32,
        TEAMDEATHMATCH = 64,
        LUMO_EVENT = 128,
        STATUS_EFFECT = 256,
        PVP_LEADER = 512,
        GUILD_ICON = 1024,
        MORTAR_RANKER = 2048,
    }

    readonly record struct LifeBarIcon(Image image, IconType type, string spriteName);

    [Bound] SceneObject _nameLeftAnchor = null!, _nameRightAnchor = null!, _guildLeftAnchor = null!, _guildRightAnchor = null!;

    readonly List<LifeBarIcon> iconList = [];

    /// <summary>The icons that never change are there.</summary>
    public bool initialized { get; set; }

    /// <summary>Adds an icon that is seen from the next look at the panel on.</summary>
    public void AddIcon(IconPositionType position, string spriteName, IconType type)
    {
        var icon = new SceneObject("OverheadIcon", GetAnchor(position), isUi: true, isActive: false);
        icon.Rect.SizeDelta = new(IconSize);
        var image = icon.Add(new Image { IsHit = false, PreserveAspect = true });
        var atlas = type == IconType.MORTAR_RANKER ? SpritePackManager.AtlasType.AvatarRanking : SpritePackManager.AtlasType.Icon;
        if (SpritePackManager.instance.GetSprite(image, atlas, spriteName))
            iconList.Add(new(image, type, spriteName));
        else
            icon.Destroy();
    }

    public void ClearIcon() => Clear(_ => true);

    /// <summary>Takes away all of some kinds, or only one of them.</summary>
    public void ClearIcon(IconType type, string? name = null) => Clear(icon => (icon.type & type) != 0 && (name is null || icon.spriteName == name));

    public bool ExistIcon(IconType type) => iconList.Exists(icon => (icon.type & type) != 0);

    /// <summary>Shows the icons of some kinds and hides the others.</summary>
    public void SetAllEnable(IconType shown)
    {
        foreach (var icon in iconList)
        {
            if (icon.image.Exists())
                icon.image.Object.Active = (icon.type & shown) != 0;
        }
    }

    public void StatusEffectCreate(string conditionName)
    {
        if (conditionName.Length > 0)
            AddIcon(IconPositionType.NameRight, conditionName, IconType.STATUS_EFFECT);
    }

    public void StatusEffectDelete(string conditionName)
    {
        if (conditionName.Length > 0)
            ClearIcon(IconType.STATUS_EFFECT, conditionName);
    }

    SceneObject GetAnchor(IconPositionType position) => position switch
    {
        IconPositionType.NameLeft => _nameLeftAnchor,
        IconPositionType.NameRight => _nameRightAnchor,
        IconPositionType.GuildNameLeft => _guildLeftAnchor,
        _ => _guildRightAnchor,
    };

    void Clear(Predicate<LifeBarIcon> match)
    {
        foreach (var icon in iconList.FindAll(match))
        {
            if (icon.image.Exists())
                icon.image.Object.Destroy();
        }
        iconList.RemoveAll(match);
    }

    // The emblem of a guild, as far as the player wants to see it.

    bool isAskingForEmblem;

    public void GuildIconUpdate(FieldPlayerController owner, bool isForce)
    {
        ClearIcon(GUILD_ICON);
        UpdateGuildIcon(owner, isForce);
    }

    /// <summary>Follows the settings.</summary>
    public void UpdateGuildIcon(FieldPlayerController owner, bool isForce = false)
    {
        if (!SceneManager.inst.graphicConfig.GetGuildIconDraw(owner))
            ClearIcon(GUILD_ICON);
        else if (!isAskingForEmblem && !ExistIcon(GUILD_ICON))
            CommonUtilBase.StartCoroutine(AddGuildIcon(owner, isForce));
    }

    /// <summary>Adds a picture that players have made.</summary>
    public void AddMaskedIcon(IconPositionType position, string path, IconType type)
    {
        var icon = UIUtil.CreateUI<ProfileIcon>("GELM/OverheadPanel/MaskedOverheadProfileIcon_Large", GetAnchor(position));
        icon.Object.SiblingIndex = 0;
        icon.Object.Active = false;
        CommonUtilBase.StartCoroutine(icon.LoadGuildSmallIconImage(path));
        iconList.Add(new(icon.Get<Image>()!, type, ""));
    }

    IEnumerator AddGuildIcon(FieldPlayerController owner, bool isForce)
    {
        isAskingForEmblem = true;
        var path = "";
        yield return CommonApi.GetGuildCdnPathStartWithTrap(reply => path = reply.result == ServerApiResult.GAMEAPIRESULT_OK ? reply.path ?? "" : "", owner.guildNo);
        isAskingForEmblem = false;
        if (!this.Exists())
            yield break;
        if (isForce)
        {
            ProfileIcon.ClearGuildSmallIconCache(path);
            ProfileIcon.ClearGuildIconCache(path);
        }
        if (!ExistIcon(GUILD_ICON))
            AddMaskedIcon(NameLeft, path, GUILD_ICON);
    }

    // What the icons say of a character.

    const int BestRanks = 10;

    public void AddElementIcon(FieldPlayerController owner, bool isForceUpdate)
    {
        if (initialized && !isForceUpdate)
            return;
        ClearIcon(PROPERTY);
        var element = owner.IsMob ? (ElementType)(owner.monster?.def_element_no ?? 0) : owner.extraElementType;
        if (CommonUtilBase.GetElementIconName(element) is { Length: > 0 } sprite)
            AddIcon(NameLeft, sprite, PROPERTY);
    }

    public void AddTypeIcon(FieldPlayerController owner)
    {
        if (!initialized && owner.monster is { race: >= 1 and <= 8 and var race })
            AddIcon(NameLeft, $"tribe_type{race}", PROPERTY);
    }

    /// <summary>The fort that the alliance of a player holds.</summary>
    public void SiegeIconUpdate(FieldPlayerController owner) => CommonUtilBase.StartCoroutine(AddSiegeIcon(owner));

    /// <summary>The colour of a side where sides fight each other.</summary>
    public void TeamDeathMatchIconUpdate(FieldPlayerController owner)
    {
        ClearIcon(TEAMDEATHMATCH);
        if (SceneManager.inst.roomDetailInfo is { } room
            && PvpCountPanel.GetMode(room) is PvpCountPanel.Mode.Team or PvpCountPanel.Mode.OfficialPv)
            CommonUtilBase.StartCoroutine(AddTeamDeathMatchIcon(owner));
    }

    public void AvatarRankerIconUpdate(FieldPlayerController owner)
    {
        ClearIcon(MORTAR_RANKER);
        if (owner.avatarRankingRank is >= 1 and <= BestRanks)
            AddIcon(NameRight, $"avatar_ranking_rank_icon_{owner.avatarRankingRank}", MORTAR_RANKER);
    }

    public void PvpLeaderIconUpdate(FieldPlayerController owner)
    {
        ClearIcon(PVP_LEADER);
        if (PvController.IsTeamLeader(owner.playerNo, owner.teamType))
            AddIcon(NameLeft, "CrownIcon", PVP_LEADER);
    }

    IEnumerator AddSiegeIcon(FieldPlayerController owner)
    {
        var forts = GameSystem.inst.siegeFortDatas;
        yield return new Until(() => forts.isLoaded || !owner.Exists());
        ClearIcon(TOWER);
        if (owner.Exists() && owner.alliNo > 0 && Array.Find(forts.fortInfos!, fort => fort.owner_allience_no == owner.alliNo) is { fort_no: > 0 } held
            && GlobalResources.instance.siegeFortsData.Find(held.fort_no) is { } row)
            AddIcon(GuildNameRight, row.owner_icon_path, TOWER);
    }

    IEnumerator AddTeamDeathMatchIcon(FieldPlayerController owner)
    {
        yield return new Until(() => GameSystem.inst.dungeonController is not null || !NetManager.inst.isLogin || !owner.Exists());
        ClearIcon(TEAMDEATHMATCH);
        if (!owner.Exists() || GameSystem.inst.dungeonController is not { } room || owner.teamType == GameConstants.TeamType.Empty
            || room is OfficialPvController { officialPvElement.tournament_type: not (TournamentType.Pvp or TournamentType.TPvP) })
            yield break;
        if (room.GetTeamIndex(owner.teamType) switch { 0 => "red", 1 => "blue", 2 => "green", _ => null } is { } color)
            AddIcon(NameLeft, $"wvw_flag_{color}", TEAMDEATHMATCH);
    }

    // The best of the last tournaments wear a medal.

    const int BestOrders = 3, LastOrder = 3;

    public void PvPRankingIconUpdate(FieldPlayerController owner)
    {
        ClearIcon(ORDER);
        CommonUtilBase.StartCoroutine(AddOrderIcons(owner));
    }

    IEnumerator AddOrderIcons(FieldPlayerController owner)
    {
        var rankings = GameSystem.inst.officialPvRankingDatas;
        yield return new Until(() => rankings.isLoaded || !this.Exists() || !owner.Exists());
        if (!this.Exists() || !owner.Exists())
            yield break;
        var places = rankings.pvpRanking
            .Select(ranking => (ranking.Key, ranking.Value.FindLastIndex(team => Array.Exists(team, member => member.char_no == owner.playerNo))))
            .Concat(rankings.gvgRanking.Select(ranking => (ranking.Key, ranking.Value.IndexOf(owner.guildNo))));
        foreach (var (tournamentNo, place) in places)
        {
            if (GlobalResources.instance.officialPvData.Find(tournamentNo) is not { } tournament)
                yield break;
            AddOrderIcon(tournament, ConvRank(place, tournament.IsTournament));
        }
    }

    /// <summary>Which places count as equal: in a league each is its own, in a tournament all who went out in the same round share one.</summary>
    public static int ConvRank(int place, bool isTournament)
    {
        var order = isTournament && place > 0 ? BitOperations.Log2((uint)place) + 1 : place;
        return order <= LastOrder ? order : -1;
    }

    public bool AddOrderIcon(OfficialPvElement tournament, int order)
    {
        if (order is < 0 or >= BestOrders)
            return false;
        var rule = GlobalResources.instance.officialPvRuleData.Find(tournament.finalselection_rule_no);
        var (prefix, position) = tournament.tournament_type switch
        {
            TournamentType.Pvp => ("order_d_", NameRight),
            TournamentType.TPvP when rule is { team_max_num: 1 } => ("order_d_", NameRight),
            TournamentType.TPvP => ("order_a_", NameRight),
            TournamentType.TGvG => ("order_b_", GuildNameRight),
            TournamentType.Gvg => ("order_c_", GuildNameRight),
            _ => ("", NameRight),
        };
        if (prefix.Length > 0)
            AddIcon(position, $"{prefix}{order + 1}", ORDER);
        return prefix.Length > 0;
    }
}
