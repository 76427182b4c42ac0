namespace LocalServer;

// Default furniture of houses.
public partial class MyRooms
{
    /// <summary>Owner ID of the sample house, which all players may visit.</summary>
    public const int SampleOwner = 0;

    MyRoom? SampleRoom => Server.Tables.constData.myRoomSampleRoomId is > 0 and var sample
        && Server.Tables.myRoomTypeData.values.FirstOrDefault(type => type.field_id == sample) is { } type ? new() { Type = type.myroom_type_id } : null;

    /// <summary>Furniture of the sample house.</summary>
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
    /// Gives a new house its default furniture, so that it is not empty. This furniture can be placed anywhere, but not sold.
    /// </summary>
    void Furnish(Character owner) => Furnish(Server, owner.MyRoom!.Type, owner.No, InventoryType.MYROOM_LAYOUT);

    /// <summary>
    /// Gives any room its default furniture: that of a type in <see cref="MyRoomSampleData"/>, or type 0 for a guild hall.
    /// </summary>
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

    // Each visitor gets a separate copy of the sample house, without other players.
    Copy? OpenSample(Character visitor) => SampleRoom is { } room && TypeOf(room) is { } type
        ? Open(new(OwnerKind.Character, -visitor.No), type.field_id, character => character == visitor, _ => { }) : null;
}
