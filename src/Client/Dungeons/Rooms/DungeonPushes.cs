/*
 * Connects the server's messages about rooms to the client: packets with monster counts and
 * removals, and notifications about reserved places and companions. Register runs once when the
 * module is loaded and adds the handlers, so no other code has to call it. A reason given to
 * TellOutside waits in a static field until an arrival step shows and clears it, or the character
 * leaves.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Tells the client how many monsters remain in the room.</summary>
public sealed class DungeonEnemyRest : ResponsePacket
{
    public int remainingCount, maxCount;

    public override void Body(Codec c)
    {
        // The order of these two calls is the order of the counts in the packet.
        c.I32(ref remainingCount);
        c.I32(ref maxCount);
    }
}

/// <summary>Removes a monster from the map without it being defeated.</summary>
public sealed class ForceEnemyRemoveResponse : ResponsePacket
{
    public SeatNo seatNo;

    public override void Body(Codec c) => c.SeatNoWord(ref seatNo);
}

static class DungeonPushes
{
    // Shown after the player has left the room, because all messages disappear when the map changes.
    static string? reasonForEnd;

    public static void TellOutside(string reason) => reasonForEnd = reason;

    static IEnumerator TellReason()
    {
        InformTextWindow.ShowText(reasonForEnd);
        // Cleared once shown, so that the next arrival does not repeat it.
        reasonForEnd = null;
        yield break;
    }

    [ModuleInitializer]
    internal static void Register()
    {
        ArrivalSteps.Add(ArrivalSteps.Turn.News, _ => TellReason());
        NetManager.CharacterLeft.Add(() => reasonForEnd = null);
        NetManager.AddNotification("notify_room_missed", _ => InformTextWindow.ShowText(StringTable.RoomWentOn));
        // Texts are passed as functions, so they are looked up when a notification arrives, not
        // while the module loads.
        AddNewsOfPlace("notify_place_awaits", () => StringTable.PlaceAwaits);
        AddNewsOfPlace("notify_place_called_off", () => StringTable.PlaceCalledOff);
        AddNewsOfPlace("notify_place_given_up", () => StringTable.PlaceGivenUp);
        NetManager.AddNotification("notify_companion_lost", args => NetManager.ShowNews(string.Format(StringTable.CompanionLost, Markup.Escape(args.Text(0)))));
        NetManager.AddNotification("notify_companion_left", args =>
        {
            NetManager.ShowNews(string.Format(StringTable.CompanionLeft, Markup.Escape(args.Text(0))));
            // Lets the room update its list of players without waiting out the 10 seconds between
            // requests; outside a room, nothing happens.
            GameSystem.inst.dungeonController?.RefreshDetailSoon();
        });
        PacketRegistry.AddReply<ForceEnemyRemoveResponse>(PACKET_TYPE_FORCE_ENEMY_REMOVE);
        NetManager.AddSystemPacket<ForceEnemyRemoveResponse>(PACKET_TYPE_FORCE_ENEMY_REMOVE, gone =>
        {
            // If no monster is found for the seat, the packet is ignored.
            if (SceneManager.mobManager.FindSpownMonsterBySeatId(gone.seatNo) is { } monster)
                SceneManager.mobManager.RemoveSpownMonster(monster);
        });
        // These types share one packet layout and one handler.
        foreach (var type in (PacketType[])[PACKET_TYPE_DUNGEON_START_ENEMY_COUNT_NOTIFY, PACKET_TYPE_DUNGEON_MOVE_ENEMY_COUNT_NOTIFY,
            PACKET_TYPE_DUNGEON_DEFEAT_ENEMY_COUNT_NOTIFY])
        {
            PacketRegistry.AddReply<DungeonEnemyRest>(type);
            NetManager.AddSystemPacket<DungeonEnemyRest>(type, rest => NetManager.inst.TellRoom(rest));
        }
    }

    // Players know a room by the name of its map, so the message contains this name.
    static void AddNewsOfPlace(string key, Func<string> text) => NetManager.AddNotification(key, args =>
        NetManager.ShowNews(string.Format(text(), GlobalResources.instance.fieldData.Find(args.Int(0))?.field_jname)));
}
