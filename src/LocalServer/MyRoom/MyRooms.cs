using static ServerApiResult;

namespace LocalServer;

/// <summary>The homes of characters: sells them and tells about them.</summary>
public sealed class MyRooms : Feature
{
    /// <summary>Things on the floor of a new room, and how many more each level of housing allows.</summary>
    const int FirstThings = 40, ThingsOfLevel = 10;

    public MyRooms(Server server) : base(server)
    {
        OnPlayer<MyRoomGetBaseInfoRequestPacket>((player, request) => player.Session.Send(Tell(request.character_no)));
        OnPlayer<MyRoomGetSelectableTypeRequestPacket>((player, _) => player.Session.Send(new MyRoomGetSelectableTypeResponsePacket
        {
            result = player.Character.MyRoom is null ? GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED : GAMEAPIRESULT_OK,
            TypeIds = [.. player.Character.MyRoom?.Types ?? []],
        }));
        OnPlayer<MyRoomOpenRoomRequestPacket>((player, request) => Answer<MyRoomOpenRoomResponsePacket>(player, Open(player, request.myroom_type)));
        OnPlayer<MyRoomChangeTypeRequestPacket>((player, request) => Answer<MyRoomChangeTypeResponsePacket>(player, Move(player.Character, request.myroomType)));
        AddDoors();
    }

    /// <summary>The level of housing, which grows with what is made there.</summary>
    public int LevelOf(MyRoom room) => Server.Tables.myRoomLevelUpTableData.values
        .Where(level => level.exp <= room.Exp).Select(level => level.level).DefaultIfEmpty(1).Max();

    /// <summary>How many things may stand on the floor, with what stands on them.</summary>
    public int MostThings(MyRoom room) => FirstThings + ThingsOfLevel * (LevelOf(room) - 1);

    MyRoomGetBaseInfoResponsePacket Tell(int characterNo) => (characterNo == SampleOwner ? SampleRoom : Server.Characters.Find(characterNo)?.MyRoom) is not { } room
        ? new() { result = GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED }
        : new()
        {
            result = GAMEAPIRESULT_OK,
            Info = new()
            {
                myroom_type = room.Type,
                housing_level = LevelOf(room),
                housing_exp = room.Exp,
                max_obj_count = MostThings(room),
                friend_enter_room_flg = room.IsOpenToFriends,
                capacity = room.Capacity,
            },
        };

    ServerApiResult Open(Player player, int typeNo)
    {
        var character = player.Character;
        var constants = Server.Tables.constData;
        if (character.MyRoom is { } room)
            return OpenAnother(player, room, typeNo);
        if (typeNo != constants.myRoomDefaultType || Server.Tables.myRoomTypeData.Find(typeNo) is not { } type)
            return GAMEAPIRESULT_MYROOM_INVALID_TYPE_ID;
        if (character.Level < constants.myRoomCreateLevel)
            return GAMEAPIRESULT_INVAILD_STATE;
        if (character.Money < type.cost_money)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        Server.Database.Transact(() =>
        {
            character.Money -= type.cost_money;
            character.MyRoom = new() { Type = typeNo, Types = [typeNo] };
            Server.Characters.Save(character);
            Furnish(character);
        });
        player.ShowStatus();
        return GAMEAPIRESULT_OK;
    }

    // Who may go into whose home, and who has to leave.

    /// <summary>Seconds for which a home waits for the clients of those who have to go.</summary>
    const double Notice = 8;

    readonly Dictionary<Player, double> _leaving = [];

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
        AddDoor(Server.Tables.constData.transferMyRoomId, (player, args) => args.Length <= 5 || Check(player.Character, args.Int(5)) != GAMEAPIRESULT_OK ? null
            : args.Int(5) == SampleOwner ? OpenSample(player.Character)
            : Receive(player, Server.Characters.Find(args.Int(5))!));
        AddDoor(Server.Tables.constData.transferEditMyRoomId, (player, _) => player.Character.MyRoom is null ? null
            : Open(player.Character, type => type.edit_field_id, visitor => visitor == player.Character));
    }

    Copy? Receive(Player visitor, Character owner)
    {
        var home = Open(owner, type => type.field_id, other => Check(other, owner.No) == GAMEAPIRESULT_OK);
        // Loading the room again is no news.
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
        // The owner has moved by himself, and is on his way.
        if (guest == owner)
            return null;
        if (TypeOf(owner.MyRoom!) is { } type && copy.Field.No != type.field_id && copy.Field.No != type.edit_field_id)
            return "notify_myrooom_change_type";
        if (!Server.Presence.IsThere(owner.No))
            return "notify_myrooom_owner_logout";
        return IsWelcome(guest, owner) ? null : "notify_myroom_remove_friend";
    }

    // Clients tell their players why they have to go, and leave by themselves. Those that stay are brought out.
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

    // Further homes: each is bought once, and one moves among them as one likes.

    ServerApiResult OpenAnother(Player player, MyRoom room, int typeNo)
    {
        var character = player.Character;
        if (room.Types.Contains(typeNo))
            return GAMEAPIRESULT_MYROOM_HAS_BEEN_OPEND;
        if (Server.Tables.myRoomTypeData.Find(typeNo) is not { } type)
            return GAMEAPIRESULT_MYROOM_INVALID_TYPE_ID;
        if (type.cost_level > LevelOf(room))
            return GAMEAPIRESULT_MYROOM_NOT_ENOUGH_HOUSING_LEVEL;
        if (character.Money < type.cost_money)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        Server.Database.Transact(() =>
        {
            character.Money -= type.cost_money;
            room.Types.Add(typeNo);
            Server.Characters.Save(character);
        });
        player.ShowStatus();
        return GAMEAPIRESULT_OK;
    }

    /// <summary>The furniture moves along, as far as it fits. Only a home that is new to its owner comes with its own, and what he had waits in his storeroom.</summary>
    ServerApiResult Move(Character owner, int typeNo)
    {
        if (owner.MyRoom is not { } room)
            return GAMEAPIRESULT_MYROOM_HAS_NOT_BEEN_OPENED;
        if (room.Type == typeNo || !room.Types.Contains(typeNo) || Server.Tables.myRoomTypeData.Find(typeNo) is null)
            return GAMEAPIRESULT_MYROOM_INVALID_TYPE_ID;
        Server.Database.Transact(() =>
        {
            room.Known = [.. room.Known.Append(room.Type).Distinct()];
            room.Type = typeNo;
            if (room.Known.Contains(typeNo))
                Server.Get<Layouts>().Refit(owner);
            else
            {
                room.Known.Add(typeNo);
                Server.Get<Layouts>().Clear(owner);
                Furnish(owner);
            }
            Server.Characters.Save(owner);
        });
        return GAMEAPIRESULT_OK;
    }

    // How homes are furnished before anybody has done it.

    /// <summary>Whose the room is that everybody may look at.</summary>
    public const int SampleOwner = 0;

    MyRoom? SampleRoom => Server.Tables.constData.myRoomSampleRoomId is > 0 and var sample
        && Server.Tables.myRoomTypeData.values.FirstOrDefault(type => type.field_id == sample) is { } type ? new() { Type = type.myroom_type_id } : null;

    /// <summary>What stands in the sample.</summary>
    public MyRoomLayoutInfo[] Sample => SampleRoom is not { } room ? [] : [.. Server.Tables.myRoomSampleData.Find(room.Type).Select(piece => new MyRoomLayoutInfo
    {
        item_unique_id = piece.no,
        item_no = piece.item_no,
        direction = piece.angle,
        parent_item_unique_id = piece.parent,
        placement_no = piece.place,
        client_pos_x = piece.x,
        client_pos_y = piece.y,
    })];

    /// <summary>
    /// Gives a new home its first furniture, so that nobody comes into an empty room. It came with the house, and can be
    /// used anywhere but not be sold.
    /// </summary>
    void Furnish(Character owner) => Furnish(Server, owner.MyRoom!.Type, owner.No, InventoryType.MYROOM_LAYOUT);

    /// <summary>The same for any room: a type of <see cref="MyRoomSampleData"/>, or 0 for the hall of a guild.</summary>
    public static void Furnish(Server server, int type, int owner, InventoryType place)
    {
        var pieces = new Dictionary<int, long>();
        foreach (var piece in server.Tables.myRoomSampleData.Find(type))
            pieces[piece.no] = server.Items.Add(new()
            {
                Owner = owner,
                Place = (int)place,
                No = piece.item_no,
                GotAt = server.Now,
                BoundTo = owner,
                Spot = new(piece.x, piece.y, piece.angle, pieces.GetValueOrDefault(piece.parent), piece.place),
            }).Uid;
    }

    // Each visitor has one to himself.
    Copy? OpenSample(Character visitor) => SampleRoom is { } room && TypeOf(room) is { } type
        ? Open(new(OwnerKind.Room, -visitor.No), type.field_id, character => character == visitor, _ => { }) : null;
}
