// Limits the number of characters that are shown at once. A new one replaces the least important; lower priority values are more important.
public partial class NetManager
{
    const float firstDisplayPriority = -1, displayPriorityThreshold = 20;
    const double OpcRemoveTimeInterbal = 60;

    /// <summary>Greatest number of other players that are shown at once.</summary>
    public int opcDispMaxCount = 25;

    double lastOpcRemoveTime = double.NegativeInfinity;

    public bool CheckAddPlayer(CharaInfoPlayerType type, SeatNo seatId, Vector3 position, bool isForcePrefer) => type switch
    {
        CharaInfoPlayerType.Mob => CheckAddMob(seatId, position, isForcePrefer, isOwnSummonMob: false),
        CharaInfoPlayerType.Opc => CheckAddOtherPlayer(seatId, position, isForcePrefer),
        _ => false,
    };

    /// <summary>Whether there may be room for another player, so that the client should ask the server to describe them.</summary>
    public bool CheckAddOtherPlayer(SeatNo seatId, Vector3 position, bool isForcePrefer)
    {
        // Always accepts the network IDs of party members. On another map, the same ID may belong to somebody else, but only the server's
        // response shows this.
        if (isForcePrefer || SceneManager.opcManager.opcList.Count + opcInfoRequestCount < opcDispMaxCount
            || PartyManager.inst is { } party && Array.Exists(party.memberInfoS, member => member.seatNo == seatId))
            return true;
        if (!CheckAddFieldPlayer(SceneManager.opcManager.opcList, position, false, null, out var remove) || remove is null)
            return false;
        // Replaces at most one player a minute. In a crowd, characters would otherwise constantly appear and disappear.
        if (!OPCManager.inst.IsPvpField && Clock.Now - lastOpcRemoveTime < OpcRemoveTimeInterbal)
            return false;
        lastOpcRemoveTime = Clock.Now;
        SceneManager.opcManager.Remove(remove);
        return true;
    }

    /// <summary>Makes room for another player once the server has described them. Returns false if there is no room.</summary>
    public bool CheckAddOtherPlayer(SeatNo seatId, Vector3 position, bool isForcePrefer, GameConstants.TeamType? targetTeamType)
    {
        var shown = SceneManager.opcManager.opcList;
        if (isForcePrefer)
            return true;
        if (OPCManager.inst.IsPvpField && targetTeamType == GameConstants.TeamType.Empty)
            return false;
        if (shown.Count < opcDispMaxCount)
            return true;
        var own = PlayerController.inst.teamType;
        var allies = shown.Count(player => player.teamType == own);
        var replacesAllies = OPCManager.inst.IsPvpField && targetTeamType == own && shown.Count - allies < 2 * allies;
        if (!CheckAddFieldPlayer(shown, position, false, replacesAllies ? own : null, out var remove))
            return false;
        if (remove is not null)
            SceneManager.opcManager.Remove(remove);
        return true;
    }

    public bool CheckAddMob(SeatNo seatId, Vector3 pos, bool force_prefer, bool isOwnSummonMob)
    {
        var shown = SceneManager.mobManager.spownMonsterList;
        if (isOwnSummonMob || shown.Count + mobInfoRequestCount < SceneManager.inst.currentFieldMobDrawMax)
            return true;
        if (!CheckAddFieldPlayer(shown, pos, force_prefer, null, out var remove))
            return false;
        if (remove is not null)
            SceneManager.mobManager.RemoveSpownMonster(remove);
        return true;
    }

    public static float CalcDisplayPriority(Vector3 position, FieldPlayerController? fieldPlayerCtrl, bool isIgnoreRange)
    {
        if (isIgnoreRange || fieldPlayerCtrl is { isPartyMember: true } or { force_send_collision: true }
            or { eventstaff_type: not 0 } or { summonMobInfo.isSummonMob: true }
            || DefenseController.instance is not null && fieldPlayerCtrl is { monster: not null, teamType: GameConstants.TeamType.Pc })
            return firstDisplayPriority;
        var distance = Vector3.DistanceSquared(PlayerController.inst.Transform.Position, position);
        return distance <= displayPriorityThreshold * displayPriorityThreshold ? firstDisplayPriority : distance;
    }

    static bool CheckAddFieldPlayer(List<FieldPlayerController> characters, Vector3 position, bool isForcePrefer,
        GameConstants.TeamType? allyTeamType, out FieldPlayerController? removeController)
    {
        removeController = null;
        var lowest = isForcePrefer ? firstDisplayPriority : CalcDisplayPriority(position, null, false);
        foreach (var shown in characters)
        {
            if (OPCManager.inst.IsPvpField && shown.teamType == GameConstants.TeamType.Empty)
            {
                removeController = shown;
                break;
            }
            if (allyTeamType is not null && shown.teamType != allyTeamType)
                continue;
            var priority = CalcDisplayPriority(shown.Transform.Position, shown, shown.ignore_range_disp);
            if (lowest < priority)
            {
                removeController = shown;
                lowest = priority;
            }
        }
        return isForcePrefer || removeController is not null;
    }
}
