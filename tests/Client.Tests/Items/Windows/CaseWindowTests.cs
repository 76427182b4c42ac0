/*
 * Drives the case window through its user interface against a scripted server. The constructor
 * fills the item tables and registers the answers, Open brings the window up, and PutIn moves one
 * item by two clicks. The left side of the page lists what is outside the case and the right side
 * what is in it, so the tests compare both sides with the ids recorded in _sent. The static tables
 * are shared, so Dispose empties them again.
 */
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>
/// The window of an item case (a container whose items give bonuses) shows its content and refuses items that do not fit into the case.
/// </summary>
public sealed class CaseWindowTests : HudTest
{
    const int Rune = 1, Boulder = 2;

    static GlobalResources Tables => GlobalResources.instance;
    static ItemTradeListContentView Page => Scenes.FindComponent<ItemTradeListContentView>()!;

    readonly List<long> _sent = [];
    /// <summary>
    /// Read only when a crystallize request arrives, so a test may change it after the constructor
    /// has registered the answer.
    /// </summary>
    ServerApiResult _answer = GAMEAPIRESULT_OK;

    public CaseWindowTests()
    {
        Tables.itemData.Fill(Kind(Rune, 1), Kind(Boulder, 3));
        Tables.constData.Fill(["CrystalCaseReleaseLv", "8"]);
        Preferences.Set($"CrystalCaseOpen{PlayerController.inst.playerNo}", 1);
        PlayerController.inst.playerStatus.level = 8;
        server.Answer<ChrStatRequestPacket>(_ => new ChrStatResponsePacket()).Answer<EquipListRequestPacket>(_ => new EquipListResponsePacket())
            .Answer<CommonCaseInventoryLoadRequest>(_ => new CommonCaseInventoryLoadResponsePacket { result = GAMEAPIRESULT_OK })
            .Answer<CommonCaseLoadCheckRequest>(_ => new CommonCaseLoadCheckResponsePacket { result = GAMEAPIRESULT_OK })
            .Answer<CommonCaseByPageRequest>(_ => new CommonCaseByPageResponsePacket { capacity = 100, dataS = [Thing(1, Rune), Thing(2, Rune), Thing(3, Boulder)] })
            .Answer<CrystalCaseByPageRequest>(_ => new CrystalCaseByPageResponsePacket { capacity = 3, dataS = [Thing(1, Rune)] })
            .Answer<CrystalCaseCrystallizeRequest>(request =>
            {
                _sent.Add(request.item_uid);
                return new CrystalCaseCrystallizeResponse { result = _answer };
            });
    }

    public override void Dispose()
    {
        Tables.itemData.Clear();
        Tables.constData.Clear();
        base.Dispose();
    }

    // One of the case's three slots is in use, so there is no room for a boulder that needs three slots.
    [Fact]
    public void ItemTooLargeForCaseIsRefusedWithoutRequest()
    {
        Open();
        Assert.Equal([1L], Shown(Page.right));
        Assert.Equal([2L, 3L], Shown(Page.left).Order());
        PutIn(3);
        Answer<OkDialog>("button");
        // The server callback fills _sent, so an empty list proves that the refusal came before
        // any request.
        Assert.Empty(_sent);
        PutIn(2);
        Assert.Equal([2], _sent);
        // The two runes take one slot each, which gives 2/3 and leaves only the boulder outside.
        Assert.Equal("3 2/3", $"{Shown(Page.left).Single()} {Page.right.frameCountText.Value}");
    }

    [Fact]
    public void ItemRefusedByServerStaysOutsideCase()
    {
        _answer = GAMEAPIRESULT_FAIL;
        Open();
        PutIn(2);
        Answer<OkDialog>("button");
        Assert.Equal([2L, 3L], Shown(Page.left).Order());
    }

    [Fact]
    public void CaseWindowClosesWithMessageIfCommonCaseIsUnavailable()
    {
        // Takes the place of the successful answer from the constructor, so it must be registered
        // before the window opens.
        server.Answer<CommonCaseLoadCheckRequest>(_ => new CommonCaseLoadCheckResponsePacket { result = GAMEAPIRESULT_COMMON_CASE_NOT_LOAD });
        var window = Open();
        Answer<OkDialog>("button");
        Assert.False(window.Exists());
    }

    [Fact]
    public void CaseStaysClosedBelowRequiredLevel()
    {
        // One below the 8 that the constructor writes to CrystalCaseReleaseLv. The window object
        // exists at first, but without its content view, and goes away once the dialog is
        // answered.
        PlayerController.inst.playerStatus.level = 7;
        var window = Open();
        Assert.Null(Scenes.FindComponent<ItemTradeListContentView>());
        Answer<OkDialog>("button");
        Assert.False(window.Exists());
    }

    static CrystalCaseController Open()
    {
        var window = CrystalCaseController.CreateNpc(0, null);
        Settle();
        Settle();
        return window;
    }

    /// <summary>
    /// The first click selects the item, and only then does the chosen panel offer the button for
    /// the second click. Single throws unless exactly one displayed cell on the left holds the id.
    /// </summary>
    static void PutIn(long uid)
    {
        Click(Page.left.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemUniqueNo == uid));
        Settle();
        Click(Page.chosen.ButtonArea.GetBelow<Button>()!);
        Settle();
    }

    static long[] Shown(ItemTradeListSide side) => [.. side.itemList.GetAllItems().Select(item => item.itemUniqueNo)];

    /// <summary>
    /// Boulders are runes too and also get a name with "Rune", so only the size tells the two kinds
    /// apart.
    /// </summary>
    static ItemElement Kind(int no, int size) => new()
    {
        itemNo = no, jpName = $"Rune {no}", itemKind = ItemElement.NewItemKind.ARMOR, itemsubKind = ItemElement.NewItemSubKind.ACCESSORY, maxStack = 1,
        isRuneFlg = true, caseCapacitySize = size,
    };

    static Bag Thing(long uid, int no) => new() { itemUniqueNo = uid, itemNo = no, itemCount = 1 };
}
