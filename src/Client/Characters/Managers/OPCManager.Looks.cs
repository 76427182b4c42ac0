// Decides which other players may be shown, and stores appearances that arrive before their player is known.
public partial class OPCManager
{
    const double LookLifeTime = 30;
    const int LeastPersons = 25;

    readonly List<AvatarInfo> avatarInfoTemp = [];

    /// <summary>Appearance of a player, received before the server has reported who the player is.</summary>
    public readonly record struct AvatarInfo(SeatNo seatId, AvatarDisplay disp, byte rightWepCate, byte leftWepCate, double available);

    /// <summary>Whether players fight each other on this map.</summary>
    public bool IsPvpField { get; private set; }

    static bool isWatchMode => PlayerController.inst.teamType == GameConstants.TeamType.Empty;
    static int MAX_PVP_PERSON_NUM => isWatchMode
        ? GameConstants.Keep(static constants => constants.maxPvpWatchPersonNum) : GameConstants.Keep(static constants => constants.maxPvpPersonNum);

    /// <summary>Updates whether players fight each other on this map, and how many of them are shown.</summary>
    public void CheckPvField()
    {
        IsPvpField = SceneManager.inst.currentField is { } field && (field.field_rule != FieldVsRule.PvM || TowerAttackController.CheckSiegeField(field.field_no))
            || GameSystem.inst.dungeonController is { isBetweenSides: true } || LumoEventMenuManager.isRunning;
        NetManager.inst.opcDispMaxCount = IsPvpField ? MAX_PVP_PERSON_NUM : Math.Max(GetDrawPersonNum(), LeastPersons);
    }

    /// <summary>Whether a team consists of spectators. Spectators are hidden from players who fight.</summary>
    public bool IsSpectator(GameConstants.TeamType? team) => IsPvpField && !isWatchMode && team == GameConstants.TeamType.Empty;

    /// <summary>Whether another player is hidden on this map because the player has blocked them.</summary>
    public static bool CheckAddBlackListRegist(int playerNo) =>
        GameSystem.inst.blackListDatas is var list && list.Contains(playerNo) && list.isBackListUndispField;

    /// <summary>
    /// Stores the appearance for an unknown seat (a character's place on the map) for a while, until the server reports who has the seat.
    /// </summary>
    public void AddAvatarInfoTemp(SeatNo seatId, AvatarDisplay avatar, byte rightWepCate, byte leftWepCate)
    {
        RemoveAvatarInfoTemp(seatId);
        avatarInfoTemp.Add(new(seatId, avatar, rightWepCate, leftWepCate, Clock.Now + LookLifeTime));
    }

    public void RemoveAvatarInfoTemp(SeatNo seatId)
    {
        for (var i = avatarInfoTemp.Count - 1; i >= 0; i--)
        {
            if (avatarInfoTemp[i].seatId == seatId)
                avatarInfoTemp.RemoveAt(i);
        }
    }

    AvatarInfo? TakeAvatarInfoTemp(SeatNo seatId)
    {
        var at = avatarInfoTemp.FindIndex(look => look.seatId == seatId);
        AvatarInfo? found = at < 0 ? null : avatarInfoTemp[at];
        RemoveAvatarInfoTemp(seatId);
        return found;
    }

    void DropOldLooks()
    {
        for (var i = avatarInfoTemp.Count - 1; i >= 0; i--)
        {
            if (avatarInfoTemp[i].available <= Clock.Now)
                avatarInfoTemp.RemoveAt(i);
        }
    }
}
