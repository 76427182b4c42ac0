public partial class NetManager
{
    /// <summary>Latest notification about a room that arrived before the room's controller was created.</summary>
    public PvpNotifyResponsePacket? pvpNotifyResponsePacket;

    /// <summary>IDs of a fort's repair spots that were reported before the fort's controller was ready.</summary>
    public HashSet<int> fortRepairSpots { get; } = [];

    /// <summary>Results of rooms that have arrived during a login; null if no login is running.</summary>
    internal List<Action>? roomResults;

    DungeonEnemyRest? enemyRest;

    /// <summary>Passes the number of remaining monsters to the room's controller, or stores it until there is a controller.</summary>
    public void TellRoom(DungeonEnemyRest rest)
    {
        enemyRest = rest;
        TellRoomRest();
    }

    /// <summary>Discards notifications of the previous room that were not delivered.</summary>
    public void ForgetRoom()
    {
        pvpNotifyResponsePacket = null;
        enemyRest = null;
        fortRepairSpots.Clear();
        // Results are kept, because the player has not seen them yet.
        roomResults ??= [];
    }

    /// <summary>
    /// Shows the result of a room. During a login, this waits until there is a controller for the room, or the player has arrived elsewhere.
    /// </summary>
    public void ShowRoomResult(Action show)
    {
        if (roomResults is null)
            show();
        else
            roomResults.Add(show);
    }

    /// <summary>Shows the results that have arrived during the login.</summary>
    public void ShowRoomResults()
    {
        var results = roomResults ?? [];
        roomResults = null;
        results.ForEach(show => show());
    }

    /// <summary>Delivers the notifications that arrived before the player had entered the room.</summary>
    public void DeliverRoomNews()
    {
        if (GameSystem.inst.dungeonController is not { } room || !room.Exists())
            return;
        if (pvpNotifyResponsePacket is { } notice)
            room.ResponseNotify(notice.type);
        pvpNotifyResponsePacket = null;
        // The room's data is from before the map was loaded, and the fight may have begun since then.
        room.RefreshDetailSoon();
        TellRoomRest();
        ShowRoomResults();
    }

    void TellRoomRest()
    {
        if (enemyRest is not { } rest || GameSystem.inst.dungeonController is not { } room || !room.Exists())
            return;
        room.ReceiveEnemyCountNotify(rest.remainingCount, rest.maxCount);
        enemyRest = null;
    }
}
