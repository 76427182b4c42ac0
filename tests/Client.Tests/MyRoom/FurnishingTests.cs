/*
 * Runs the home editor's managers on a small room without a server or models. The constructor
 * fills the global tables, then joins the editor and the floor manager through one shared
 * converter, so both work on the same grid. Furnish arranges the Stored layout and places it in
 * the editor, and each manager test then removes, clears or resets it. Garage and Saved stand in
 * for server data and answer at once through Done, so results can be checked straight after the
 * call.
 */
using GuildRoom;
using GuildRoomEdit;
using static FurnitureData;

/// <summary>Furniture can be placed, moved and put away. These tests use neither a server nor models, only positions.</summary>
public sealed class FurnishingTests : FieldTest
{
    /// <summary>
    /// Ceiling, Wall and Floor are the coverings that the default pattern manager is expected to
    /// supply. Paper is a second wall covering, which differs from the default.
    /// </summary>
    const int Ceiling = 100011, Wall = 200011, Floor = 300011, Paper = 200021, Picture = 1, Table = 2, Pot = 3;

    static readonly GlobalResources Tables = GlobalResources.instance;
    static readonly IDefaultPatternManager Defaults = new MyRoomEdit.DefaultPatternManager();

    readonly MyRoomEdit.EditManager _editor;
    readonly FurnitureWarehouseManager _store = new(new Garage());
    readonly MyRoomEdit.FurnitureMoveManager _floor;

    public FurnishingTests()
    {
        // The tables are filled before the managers are created, because these are given only the
        // IDs 5 and 7 and need the matching rows.
        Tables.furnitureData.Fill(
            Kind(Ceiling, PlacementCategory.kCeiling, TypeCategory.kCeilingPattern), Kind(Wall, PlacementCategory.kWall, TypeCategory.kWallPattern),
            Kind(Paper, PlacementCategory.kWall, TypeCategory.kWallPattern), Kind(Floor, PlacementCategory.kFloor, TypeCategory.kFloorPattern),
            Kind(Picture, PlacementCategory.kWall, TypeCategory.kTapestry), Kind(Table, PlacementCategory.kFloor, TypeCategory.kFloorPedestal),
            Kind(Pot, PlacementCategory.kFloor, TypeCategory.kAccessory));
        // The table covers two cells side by side, so a quarter turn changes its shape.
        Tables.furnitureData.Find(Table)!.grid = [[true, true]];
        Tables.myRoomTypeData.Fill(new MyRoomTypeElement { myroom_type_id = 5, room_size_id = 7 });
        // Six columns and four rows around the middle give columns -3 to 2 and rows -2 to 1.
        Tables.myRoomSizeData.Fill(new MyRoomSizeElement { id = 7, grid_count_x = 6, grid_count_y = 4, grid_size = 1, first_grid_position = new(-3, 0, 2) });
        Tables.myRoomFurniturePlacementData.Fill(
            new MyRoomFurniturePlacementElement { room_size_id = 7, placement_category = PlacementCategory.kWall, placement_no = 1 },
            new MyRoomFurniturePlacementElement { room_size_id = 7, placement_category = PlacementCategory.kWall, placement_no = 2 });
        _floor = new(7);
        _editor = MyRoomEdit.EditManager.Create();
        _editor.SetRoomType(5);
        _editor.converter = _floor.converter;
        _floor.edit_manager = _editor;
    }

    static FurnitureElement Kind(int id, PlacementCategory place, TypeCategory type) => new() { id = id, placement_category = place, type_category = type };

    /// <summary>
    /// Pot 13 comes before the table 12 that carries it, so parents can't be looked up in a single
    /// pass. Item 99 has no row in the furniture table, so it must be dropped together with pot 14
    /// on top of it.
    /// </summary>
    static MyRoomLayoutInfo[] Stored =>
    [
        new() { item_no = Pot, item_unique_id = 13, parent_item_unique_id = 12, placement_no = 2, direction = 90 },
        new() { item_no = 99, item_unique_id = 19 },
        new() { item_no = Pot, item_unique_id = 14, parent_item_unique_id = 19, placement_no = 1 },
        new() { item_no = Paper, item_unique_id = 10 },
        new() { item_no = Picture, item_unique_id = 11, client_pos_x = 2 },
        new() { item_no = Table, item_unique_id = 12, client_pos_x = -3, client_pos_y = 1, direction = 90 },
    ];

    void Furnish() => PlacementFurniture.PlacementStart(MyRoomEdit.PlacementFurnitureManager.Arrange(Stored, Defaults), _editor);

    static string Uids(IEnumerable<Furniture> pieces) => string.Join(' ', pieces.Select(piece => piece.uid));

    [Fact]
    public void StoredHomeLayoutIsReadInAnyOrder()
    {
        var room = MyRoomEdit.PlacementFurnitureManager.Arrange(Stored, Defaults);
        // The stored layout has a wall covering but none for the ceiling or floor, so these come
        // from the defaults. A unique ID of 0 marks a default that the player doesn't own.
        Assert.Equal((Ceiling, 0, Paper, 10, Floor),
            (room.ceiling_pattern.id, room.ceiling_pattern.uid, room.wall_pattern.id, room.wall_pattern.uid, room.floor_pattern.id));
        var table = Assert.Single(room.floors);
        Assert.Equal((13, 2, 90), table.furniture.accessorys.Select(pot => (pot.furniture.uid, pot.placement_no, pot.angle)).Single());
        // For wall furniture, client_pos_x holds the number of the wall place, here 2.
        Assert.Equal((11, 2), room.walls.Select(place => (place.furniture.uid, place.placement_no)).Single());
        // After a quarter turn, the furniture's two cells lie one behind the other instead of side by side.
        Assert.Equal(new(-2.5f, 0, -2), table.GetPosition(_floor.converter));
    }

    [Fact]
    public void RemovedFurnitureReturnsToStorageWithObjectsOnTop()
    {
        Furnish();
        // The pot on the table counts too, so two pieces are placed and 10 - 2 = 8 remain.
        Assert.Equal((2, 8), (_editor.placement_floor_count, _editor.GetRestFloorFurniturePlacementCount(10)));
        var isDone = false;
        new RemovalManager(_editor, _floor, _store) { furniture = _editor.GetFloorFurniture(12)!.furniture }.Removal(() => isDone = true);
        Assert.Equal((true, "12 13", 0), (isDone, Uids(_store.furnitures), _editor.floor_furnitures.Length));
        // The table must let go of the pot, which is now stored as a piece of its own.
        Assert.Empty(_store.furnitures[0].accessorys);
    }

    [Fact]
    public void ClearedHomeGetsDefaultCoveringsAndStoresFurniture()
    {
        Furnish();
        Defaults.OfferTo(_store, _editor);
        new ClearManager(_store, _editor, Defaults, _floor).Clear(() => { });
        Assert.Equal((Wall, 0), (_editor.wall_pattern.id, _editor.wall_pattern.uid));
        // Paper 10 goes to storage like the furniture. The default wall covering that replaces it
        // doesn't appear, as it would show up as 0.
        Assert.Equal("10 11 12 13", Uids(_store.furnitures));
        Assert.All(_editor.wall_furnitures, place => Assert.Equal(0, place.furniture.id));
    }

    [Fact]
    public void UnreadableSavedLayoutLeavesHomeUnchanged()
    {
        Furnish();
        var answer = (PlacementData?)null;
        // The lambda reads the variable at each call, so a later assignment changes what the next
        // reset receives.
        var saved = new Saved(() => answer);
        var reset = new ResetManager(saved, _editor, _store, Defaults, _floor);
        reset.Reset(_ => { });
        Assert.Equal(12, _editor.floor_furnitures.Single().furniture.uid);
        // An empty layout, unlike null, is a valid answer, so this reset does clear the floor.
        answer = MyRoomEdit.PlacementFurnitureManager.Arrange([], Defaults);
        reset.Reset(_ => { });
        Assert.Empty(_editor.floor_furnitures);
        // Storage now shows what the garage reports, not the pieces that stood in the room before.
        Assert.Equal("77", Uids(_store.furnitures));
    }

    sealed class Garage : IGarageFurnitureManager
    {
        public int garage_max => 100;
        public Furniture[] furnitures => [new() { id = Pot, uid = 77 }];
        public TaskHandle UpdateFurniture(Action callback) => Done(callback);
    }

    sealed class Saved(Func<PlacementData?> read) : IPlacementFurnitureManager
    {
        public TaskHandle GetPlacementFurniture(Action<PlacementData?> callback) => Done(() => callback(read()));
    }

    /// <summary>
    /// The callback runs before the task is created, and the empty enumerator leaves the task
    /// nothing to do. No game loop step is needed.
    /// </summary>
    static TaskHandle Done(Action then)
    {
        then();
        return CoroutineManager.Shared.StartTask(Array.Empty<object>().GetEnumerator());
    }
}
