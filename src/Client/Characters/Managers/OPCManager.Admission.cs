// Who may be shown at all, and the looks of those who are not there yet.
public partial class OPCManager
{
    const double LookLifeTime = 30;
    const int LeastPersons = 25;

    readonly Dictionary<SeatNo, (AvatarDisplay look, double available)> avatarInfoTemp = [];

    static bool isWatchMode => PlayerController.inst.teamType == GameConstants.TeamType.Empty;

    /// <summary>Notes whether players fight each other in the field that begins, and how many are shown there.</summary>
    public void CheckPvField()
    {
        IsPvpField = SceneManager.inst.currentField is { } field
            && (field.field_rule != FieldVsRule.PvM || TowerAttackController.CheckSiegeField(field.field_no));
        NetManager.inst.opcDispMaxCount = IsPvpField
            ? GlobalResources.instance.constData.GetValue(isWatchMode ? "MaxPvpWatchPersonNum" : "MaxPvpPersonNum", 20)
            : Math.Max(GetDrawPersonNum(), LeastPersons);
    }

    /// <summary>Whoever only watches a battle is not seen by those who fight.</summary>
    public bool IsSpectator(GameConstants.TeamType? team) => IsPvpField && !isWatchMode && team == GameConstants.TeamType.Empty;

    /// <summary>Whether the own player does not want to meet somebody here.</summary>
    public static bool CheckAddBlackListRegist(int playerNo) =>
        GameSystem.inst.blackListDatas is var list && list.Contains(playerNo) && list.isBackListUndispField;

    /// <summary>Keeps the look of somebody for a while, until it is told who it is.</summary>
    public void AddAvatarInfoTemp(SeatNo seatId, AvatarDisplay look) => avatarInfoTemp[seatId] = (look, Clock.Now + LookLifeTime);

    AvatarDisplay? TakeLook(SeatNo seatId) =>
        avatarInfoTemp.Remove(seatId, out var parked) && parked.available > Clock.Now ? parked.look : null;
}
