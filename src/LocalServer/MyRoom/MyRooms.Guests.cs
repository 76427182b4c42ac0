using static ServerApiResult;

namespace LocalServer;

// Visitors of houses: who may enter, and who has to leave.
public partial class MyRooms
{
    /// <summary>Seconds that clients have to move their player out of a house before the server does so.</summary>
    const double Notice = 8;

    readonly Dictionary<Player, double> _leaving = [];

    /// <summary>Checks whether a player may enter a character's house now. If not, returns the reason.</summary>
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

    /// <summary>Whether the owner admits a visitor. Only friends are ever admitted.</summary>
    public static bool IsWelcome(Character visitor, Character owner) =>
        owner.MyRoom is { } room && owner.Friends.Contains(visitor.No) && (room.IsOpenToFriends || room.Guests.Contains(visitor.No));

    /// <summary>Whether a player is currently furnishing their own house.</summary>
    public bool IsFurnishing(Player player) => player.Character is { MyRoom: { } room } character
        && player.Field.No == TypeOf(room)?.edit_field_id && character.Copy == OwnerOf(character);

    /// <summary>Whether a player is in their own house, where the NPC for house functions stands.</summary>
    public bool IsAtHome(Player player) => player.Character is { MyRoom: { } room } character
        && player.Field.No == TypeOf(room)?.field_id && character.Copy == OwnerOf(character);

    /// <summary>Tells all players in a house that its furniture has changed.</summary>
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
        AddDoor(Server.Tables.constData.transferMyRoomId, (player, args) => args.Length <= 5 || Check(player.Character, args.Int(5)) != GAMEAPIRESULT_OK ? null
            : args.Int(5) == SampleOwner ? OpenSample(player.Character)
            : Receive(player, Server.Characters.Find(args.Int(5))!));
        AddDoor(Server.Tables.constData.transferEditMyRoomId, (player, _) => player.Character.MyRoom is null ? null
            : Open(player.Character, type => type.edit_field_id, visitor => visitor == player.Character));
    }

    Copy? Receive(Player visitor, Character owner)
    {
        var home = Open(owner, type => type.field_id, other => Check(other, owner.No) == GAMEAPIRESULT_OK);
        // Notifies the owner of a new visitor, but not if a visitor only reloads the house.
        if (home is not null && visitor.Character != owner && visitor.Field != home.Field)
            Server.Presence.Notify(owner.No, "notify_myroom_guest", visitor.Character.Name);
        return home;
    }

    void AddDoor(int field, Func<Player, string[], Copy?> door)
    {
        if (field > 0)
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

    string? WhyNotLonger(Character guest, Copy copy, Character owner)
    {
        // Owners are never sent out of their old house. After changing the type of their house, they are already on their way to the new
        // one.
        if (guest == owner)
            return null;
        if (TypeOf(owner.MyRoom!) is { } type && copy.Field.No != type.field_id && copy.Field.No != type.edit_field_id)
            return "notify_myrooom_change_type";
        if (!Server.Presence.IsThere(owner.No))
            return "notify_myrooom_owner_logout";
        return IsWelcome(guest, owner) ? null : "notify_myroom_remove_friend";
    }

    /// <summary>Reason why a player who is about to enter a friend's house has to stay outside; null in all other cases.</summary>
    public string? WhyOutside(Character guest)
    {
        if (guest.Copy is not { Kind: OwnerKind.Character, No: var no } || Server.Characters.Find((int)no) is not { MyRoom: { } room }
            || TypeOf(room)?.field_id != guest.Field)
            return null;
        return Check(guest, (int)no) switch
        {
            GAMEAPIRESULT_MYROOM_OWNER_IS_NOT_LOGINED => "notify_myrooom_owner_logout",
            GAMEAPIRESULT_MYROOM_FRIEND_EMPTY => "notify_myroom_remove_friend",
            _ => null,
        };
    }

    // Clients tell their players why they have to leave, and move them out of the house. The server moves out those who are still there
    // after a while.
    void Watch(Copy copy, Character owner)
    {
        foreach (var player in copy.Field.Players.ToArray())
        {
            var news = WhyNotLonger(player.Character, copy, owner);
            if (news is null)
                _leaving.Remove(player);
            else if (_leaving.TryAdd(player, Server.Time + Notice))
                Server.Presence.Notify(player.Character.No, news);
            else if (_leaving[player] <= Server.Time)
            {
                _leaving.Remove(player);
                Travel.SendBack(player);
            }
        }
        foreach (var gone in _leaving.Where(player => player.Value < Server.Time - Notice).Select(player => player.Key).ToArray())
            _leaving.Remove(gone);
    }
}
