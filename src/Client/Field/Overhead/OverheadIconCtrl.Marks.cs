using System.Collections;
using static OfficialPvElement;
using static OverheadPanel.OverheadIconCtrl.IconPositionType;
using static OverheadPanel.OverheadIconCtrl.IconType;

namespace OverheadPanel;

// Icons above a character for its element, status conditions, team and ranks.
public partial class OverheadIconCtrl
{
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

    /// <summary>Updates the icon of the fort that the character's alliance holds.</summary>
    public void SiegeIconUpdate(FieldPlayerController owner) => CommonUtilBase.StartCoroutine(AddSiegeIcon(owner));

    /// <summary>Updates the icon in the colour of the character's team, in rooms where teams fight each other.</summary>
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
        if (this.Exists() && owner.Exists() && owner.alliNo > 0 && Array.Find(forts.fortInfos!, fort => fort.owner_allience_no == owner.alliNo) is { fort_no: > 0 } held
            && GlobalResources.instance.siegeFortsData.Find(held.fort_no) is { } row)
            AddIcon(GuildNameRight, row.owner_icon_path, TOWER);
    }

    IEnumerator AddTeamDeathMatchIcon(FieldPlayerController owner)
    {
        yield return new Until(() => GameSystem.inst.dungeonController is not null || !NetManager.inst.isLogin || !owner.Exists());
        ClearIcon(TEAMDEATHMATCH);
        if (!this.Exists() || !owner.Exists() || GameSystem.inst.dungeonController is not { } room || owner.teamType == GameConstants.TeamType.Empty
            || room is OfficialPvController { officialPvElement.tournament_type: not (TournamentType.Pvp or TournamentType.TPvP) })
            yield break;
        if (room.GetTeamIndex(owner.teamType) switch { 0 => "red", 1 => "blue", 2 => "green", _ => null } is { } color)
            AddIcon(NameLeft, $"wvw_flag_{color}", TEAMDEATHMATCH);
    }
}
