public partial class NetManager
{
    /// <summary>What was told of a room before somebody ran it.</summary>
    public PvpNotifyResponsePacket? pvpNotifyResponsePacket;

    DungeonEnemyRest? enemyRest;

    /// <summary>Hands news of the room's monsters to its controller, now or as soon as there is one.</summary>
    public void TellRoom(DungeonEnemyRest rest)
    {
        enemyRest = rest;
        TellRoomRest();
    }

    /// <summary>Forgets what was told of the room before.</summary>
    public void ForgetRoom()
    {
        pvpNotifyResponsePacket = null;
        enemyRest = null;
    }

    /// <summary>Hands on what came while the player was still on its way.</summary>
    public void DeliverRoomNews()
    {
        if (GameSystem.inst.dungeonController is not { } room || !room.Exists())
            return;
        if (pvpNotifyResponsePacket is { } notice)
            room.ResponseNotify(notice.type);
        pvpNotifyResponsePacket = null;
        TellRoomRest();
    }

    void TellRoomRest()
    {
        if (enemyRest is not { } rest || GameSystem.inst.dungeonController is not { } room || !room.Exists())
            return;
        room.ReceiveEnemyCountNotify(rest.remainingCount, rest.maxCount);
        enemyRest = null;
    }
}
