using static ChallengeDungeonFloorData;

namespace LocalServer;

/// <summary>A dungeon that players are in. They go from floor to floor until the last one is cleared.</summary>
public sealed partial class DungeonRoom : Room
{
    /// <summary>Distance within which players are told about a portal.</summary>
    const float Near = 2;

    readonly ChallengeDungeonElement _dungeon;
    readonly List<DungeonFloor> _reached = [];
    double _begin;

    public DungeonRoom(Server server, ChallengeDungeonElement dungeon, RoomTerms terms) : base(server, PvpRoomMode.Challenge, terms)
    {
        _dungeon = dungeon;
        var first = Array.Find(server.Tables.challeDungeonFloorData.Find(dungeon.id), floor => floor.field_no == dungeon.startFieldNo)
            ?? throw new InvalidDataException($"The dungeon {dungeon.id} begins in field {dungeon.startFieldNo}, which is none of its floors in ChallengeDungeonFloor.");
        Reach(first);
    }

    // The players' seats are not kept before the first fight. So a leader whose friends are late can leave and open another room with them.
    protected override bool KeepsPlaces => IsFought || Members.Any(IsInside);
    protected override bool IsUnused => !IsOver && !IsFought;

    public override void OnArrive(Player player)
    {
        if (_reached.Find(floor => floor.Copy.Field == player.Field) is not { } here)
            return;
        if (IsPlaying)
            BeginFloor(here);
        else if (IsOver)
            OpenWays(here, isCleared: true);
        foreach (var way in here.Ways)
            TellWay(player, way);
        here.Told = null;
    }

    protected override void OnStart()
    {
        _begin = Server.Time;
        BeginFloor(_reached[0]);
    }

    protected override void OnTick()
    {
        foreach (var floor in _reached.FindAll(floor => floor.Begin is not null))
        {
            FitToGuests(floor.Copy.Field);
            var left = floor.Copy.Field.MonstersLeft;
            if (left != floor.Told)
            {
                floor.Told = left;
                foreach (var player in floor.Copy.Field.Players)
                    Server.Presence.Notify(player.Character.No, "notify_chllengebtl_progress", floor.Monsters - left, left);
            }
            OpenWays(floor, left == 0);
            if (left == 0 && floor.Row.asClearPortal)
            {
                Clear();
                return;
            }
            if (floor.TimeLeft(Server.Time) <= 0)
                TurnOut(floor);
        }
    }

    protected override void Describe(Character asker, ref PvpRoomDetailInfo info)
    {
        // Each floor has its own time limit. Once the dungeon is over, the remaining time of the whole room is shown instead.
        if (!IsOver && _reached.Find(floor => floor.Copy == FloorOf(asker)) is { } floor)
            info.duration_sec = (int)Math.Ceiling(floor.TimeLeft(Server.Time));
    }

    DungeonFloor Reach(ChallengeDungeonFloorElement row)
    {
        var copy = OpenFloor(row.field_no, row.floor_id);
        if (_reached.Find(floor => floor.Copy == copy) is { } known)
            return known;
        copy.FloorId = row.floor_id;
        var floor = new DungeonFloor(copy, row, Ways(row));
        foreach (var way in floor.Ways)
            AddPortal(copy, way.Place, player => Pass(player, way));
        _reached.Add(floor);
        return floor;
    }

    // Each portal to another floor has an entry in the tables. The portal out of the dungeon has no destination map.
    IEnumerable<DungeonFloor.Way> Ways(ChallengeDungeonFloorElement row)
    {
        var portals = Server.Tables.fieldPortalData.FindFieldIDList(row.field_no);
        foreach (var (floor, seconds) in row.dest_floors.Where(way => way.floor_id > 0).Select(way => (way.floor_id, way.enable_sec)))
        {
            var field = floor == EXIT_FLOOR_NO ? 0 : Server.Tables.challeDungeonFloorData.Find(_dungeon.id, floor)?.field_no ?? -1;
            if (portals.Find(portal => portal.to_field_no == field) is { } portal)
                yield return new(floor, portal.portal_id, portal.position, seconds);
            else
                Log.Warning("server", $"Floor {row.floor_id} of the dungeon {_dungeon.id} has no portal to floor {floor}: FieldPortals needs a row for it.");
        }
    }

    void BeginFloor(DungeonFloor floor)
    {
        if (floor.Begin is not null)
            return;
        floor.Begin = Server.Time;
        floor.Copy.Field.Populate();
        floor.Monsters = floor.Copy.Field.MonstersLeft;
    }

    void OpenWays(DungeonFloor floor, bool isCleared)
    {
        foreach (var way in floor.Ways.Where(way => !way.IsOpen && (isCleared || !way.IsHidden && Server.Time - floor.Begin >= way.Seconds)))
        {
            way.IsOpen = true;
            foreach (var player in floor.Copy.Field.Players)
            {
                if (way.IsHidden)
                    player.Session.SendCommand("makePortal", way.Place.X, way.Place.Y, way.Place.Z);
                TellWay(player, way);
                Server.Presence.Notify(player.Character.No, "notify_challlange_portal");
            }
        }
    }

    void Pass(Player player, DungeonFloor.Way way)
    {
        if (!way.IsOpen)
            return;
        if (way.Floor == EXIT_FLOOR_NO || Server.Tables.challeDungeonFloorData.Find(_dungeon.id, way.Floor) is not { } row)
        {
            Travel.SendBack(player);
            return;
        }
        var next = Reach(row).Copy;
        var others = player.Field.Players.Where(other => other != player).Select(other => other.Character.No).ToArray();
        if (!Travel.Send(player, next))
            return;
        Find(player.Character)?.Floor = next;
        Server.Presence.Notify(others, "notify_companion_ahead", player.Character.Name, way.Floor);
    }

    // Removes players who stay on a floor for too long. Players on later floors may stay.
    void TurnOut(DungeonFloor floor)
    {
        foreach (var player in floor.Copy.Field.Players.ToArray())
        {
            player.Session.Send(new PvpNotifyResponsePacket { type = PvpNotifyType.PvpNotifyType_Stop });
            Leave(player.Character);
            Travel.SendBack(player);
        }
        // Also removes players who have left the floor or have not arrived yet, because they would return to a floor whose time is over.
        foreach (var seat in Seats.Where(seat => FloorOf(seat.Character) == floor.Copy).ToArray())
            Leave(seat.Character);
    }

    static void TellWay(Player player, DungeonFloor.Way way)
    {
        if (way.IsHidden && !way.IsOpen)
        {
            player.Session.SendCommand("DestroyPortal", way.Portal);
            return;
        }
        var place = way.Place;
        player.Session.SendCommand("SetPortalFloorIdNear", place.X, place.Y, place.Z, Near, way.Floor);
        if (way.IsOpen)
            player.Session.SendCommand("SetPortalDisableNear", place.X, place.Y, place.Z, Near, 0);
    }
}
