public partial class NetManager
{
    /// <summary>Last news of a room that arrived before its controller existed.</summary>
    public PvpNotifyResponsePacket? pvpNotifyResponsePacket;

    DungeonEnemyRest? enemyRest;

    /// <summary>Passes the number of remaining monsters to the room's controller, as soon as there is one.</summary>
    public void TellRoom(DungeonEnemyRest rest)
    {
        enemyRest = rest;
        TellRoomRest();
    }

    /// <summary>Drops undelivered news of the previous room.</summary>
    public void ForgetRoom()
    {
        pvpNotifyResponsePacket = null;
        enemyRest = null;
    }

    /// <summary>Delivers the news that arrived while the player was still on the way to the room.</summary>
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
