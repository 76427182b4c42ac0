using static ServerApiResult;

namespace LocalServer;

// Who may go into whose home, and who has to leave.
public sealed partial class MyRooms
{
    /// <summary>Seconds for which a home waits for the clients of those who have to go.</summary>
    const double Notice = 8;

    readonly Dictionary<Player, double> leaving = [];

    /// <summary>Whether a player may go into a character's home now.</summary>
    public ServerApiResult Check(Character visitor, int ownerNo)
    {
        if (ownerNo == SampleOwner)
            return SampleRoom is null ? GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED : GAMEAPIRESULT_OK;
        if (Server.Characters.Find(ownerNo) is not { MyRoom: { } room } owner)
            return GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED;
        if (owner == visitor)
            return GAMEAPIRESULT_OK;
        if (!Server.Presence.IsThere(ownerNo))
            return GAMEAPIRESULT_MYROOM_OWNER_IS_NOT_LOGINED;
        if (!IsWelcome(visitor, owner))
            return GAMEAPIRESULT_MYROOM_FRIEND_EMPTY;
        return Visitors(owner).Count(other => other != visitor) < MostVisitors(room) ? GAMEAPIRESULT_OK : GAMEAPIRESULT_MYROOM_TOO_MANY_VISITERS;
    }

    /// <summary>Whether the owner lets somebody in. Only friends are ever let in.</summary>
    public static bool IsWelcome(Character visitor, Character owner) =>
        owner.MyRoom is { } room && owner.Friends.Contains(visitor.No) && (room.IsOpenToFriends || room.Guests.Contains(visitor.No));

    /// <summary>Whether a player furnishes its own home right now.</summary>
    public bool IsFurnishing(Player player) => player.Character is { MyRoom: { } room } character
        && player.Field.No == TypeOf(room)?.edit_field_id && character.Copy == OwnerOf(character);

    /// <summary>Whether a player is in its own home, where the keeper of the house is.</summary>
    public bool IsAtHome(Player player) => player.Character is { MyRoom: { } room } character
        && player.Field.No == TypeOf(room)?.field_id && character.Copy == OwnerOf(character);

    /// <summary>Shows all who are inside how the home is furnished now.</summary>
    public void TellOfLayout(Character owner)
    {
        if (HomeOf(owner) is { } home)
            Server.Presence.Notify(home.Field.Players.Select(player => player.Character.No), "notify_myroom_layout_change");
    }

    static Owner OwnerOf(Character owner) => new(OwnerKind.Character, owner.No);

    MyRoomTypeElement? TypeOf(MyRoom room) => Server.Tables.myRoomTypeData.Find(room.Type);

    Copy? HomeOf(Character owner) => owner.MyRoom is { } room && TypeOf(room) is { } type ? Server.World.Copies.Find(OwnerOf(owner), type.field_id) : null;

    IEnumerable<Character> Visitors(Character owner) => HomeOf(owner)?.Field.Players.Select(player => player.Character).Where(character => character != owner) ?? [];

    int MostVisitors(MyRoom room)
    {
        var most = (Server.Tables.fieldData.Find(TypeOf(room)?.field_id ?? 0)?.capacity ?? 1) - 1;
        return room.Capacity > 0 ? Math.Min(room.Capacity, most) : most;
    }

    void AddDoors()
    {
        AddDoor("TransferMyRoomId", (player, args) => args.Length <= 5 || Check(player.Character, args.Int(5)) != GAMEAPIRESULT_OK ? null
            : args.Int(5) == SampleOwner ? OpenSample(player.Character)
            : Receive(player, Server.Characters.Find(args.Int(5))!));
        AddDoor("TransferEditMyRoomId", (player, _) => player.Character.MyRoom is null ? null
            : Open(player.Character, type => type.edit_field_id, visitor => visitor == player.Character));
    }

    Copy? Receive(Player visitor, Character owner)
    {
        var home = Open(owner, type => type.field_id, other => Check(other, owner.No) == GAMEAPIRESULT_OK);
        // Whoever only loads the room again is no news.
        if (home is not null && visitor.Character != owner && visitor.Field != home.Field)
            Server.Presence.Notify(owner.No, "notify_myroom_guest", visitor.Character.Name);
        return home;
    }

    void AddDoor(string key, Func<Player, string[], Copy?> door)
    {
        if (Server.Tables.constData.GetValue(key, 0) is > 0 and var field)
            Server.World.Copies.AddDoor(field, door);
    }

    Copy? Open(Character owner, Func<MyRoomTypeElement, int> field, Predicate<Character> admits) =>
        TypeOf(owner.MyRoom!) is { } type ? Open(OwnerOf(owner), field(type), admits, copy => Watch(copy, owner)) : null;

    Copy Open(Owner owner, int field, Predicate<Character> admits, Action<Copy> watch) =>
        Server.World.Copies.Visit(owner, field, admits, copy =>
        {
            copy.IsLeftAtLogin = true;
            copy.Ticked += () => watch(copy);
        });

    // Clients read why they have to go, and go by themselves; whoever stays is brought out.
    void Watch(Copy copy, Character owner)
    {
        foreach (var player in copy.Field.Players.ToArray())
        {
            // The owner has moved by himself, and is on his way.
            var news = player.Character == owner ? null
                : TypeOf(owner.MyRoom!) is { } type && copy.Field.No != type.field_id && copy.Field.No != type.edit_field_id ? "notify_myrooom_change_type"
                : !Server.Presence.IsThere(owner.No) ? "notify_myrooom_owner_logout"
                : !IsWelcome(player.Character, owner) ? "notify_myroom_remove_friend"
                : null;
            if (news is null)
                leaving.Remove(player);
            else if (leaving.TryAdd(player, Server.Time + Notice))
                Server.Presence.Notify(player.Character.No, news);
            else if (leaving[player] <= Server.Time)
            {
                leaving.Remove(player);
                Travel.SendBack(player);
            }
        }
        foreach (var gone in leaving.Where(player => player.Value < Server.Time - Notice).Select(player => player.Key).ToArray())
            leaving.Remove(gone);
    }
}
