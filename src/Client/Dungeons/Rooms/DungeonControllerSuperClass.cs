/// <summary>Runs the room in which the own character is.</summary>
public abstract class DungeonControllerSuperClass : Component
{
    public enum RoomType
    {
        None,
        Challenge,
        Defense,
        Evolution,
        OfficialPv,
        PvGv,
        QuestMap,
        QuestWorldBoss,
        TechBattle,
        TowerAttack,
        UserRaid,
        TotalPointRanking,
        PvPvEBattleRoyal,
        PvPvEGuildBattleRoyal,
        PvPvENormal,
    }

    protected PvController.PvState state;
    protected PvpRoomDetailInfo myRoomDetailInfo;

    public abstract RoomType roomType { get; }

    /// <summary>The own player only watches.</summary>
    public abstract bool isWatching { get; }

    /// <summary>Names and hit points follow the sides of the room.</summary>
    public virtual bool enableNameColorChange => false;

    /// <summary>The place of a side among those of the room; -1 for none of them.</summary>
    public virtual int GetTeamIndex(GameConstants.TeamType team) => -1;

    /// <summary>The player who leads the room.</summary>
    public int authorityPlayer { get; protected set; }

    public PvController.PvState GetState() => state;

    public virtual void RoomInfoUpdate(PvpRoomDetailInfo detail) => myRoomDetailInfo = detail;

    public virtual void ResponseNotify(PvpNotifyType in_type)
    {
    }

    public virtual void ReceiveEnemyCountNotify(int remainingCount, int maxCount)
    {
    }

    protected override void OnCreate() => GameSystem.inst.dungeonController = this;
}
