/*
 * Tests a shop window in which ten wool buy one hat. Open registers the bag and storage contents
 * and creates the window, and the tests then read the cost text, the count input, the button and
 * the description. The exchange test also plays the server: it lowers _inBag on success, and the
 * window learns the new number when it requests the bag again. Dispose empties the shared tables.
 */
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

public sealed class ItemExchangeWindowTests : HudTest
{
    const int Wool = 1, Hat = 2, Shop = 21;

    static GlobalResources Tables => GlobalResources.instance;
    static ItemExchangeContentView Page => Scenes.FindComponent<ItemExchangeContentView>()!;
    static string Cost => Page.FirstProductCell()!.subText.Value;

    /// <summary>
    /// Holds the server's view of the unlocked wool in the bag. The inventory answer reads it at
    /// each request, so a change shows up at the next reload.
    /// </summary>
    int _inBag;

    public ItemExchangeWindowTests()
    {
        Tables.itemData.Fill(new ItemElement { itemNo = Wool, jpName = "Wool", _jpDescription = "Rams lose it.", maxStack = 99 }, new ItemElement { itemNo = Hat, jpName = "Hat" });
        Tables.itemExchangeCategoryData.Fill(
            new ItemExchangeCategoryElement { id = 1, ui_title_name = "Chest", category_name = "Hats", shop_no = Shop });
        Tables.itemExchangeLineupData.Fill(
            new ItemExchangeLineupElement { id = 5, category_id = 1, item_id = Hat, cost_item_id = Wool, cost_item_count = 10 });
        StringTable.SetStringTable(StringTable.TableData.ItemExchangeUI4, "{0}/{1}");
    }

    public override void Dispose()
    {
        // The cast is needed because a collection expression has no type of its own that foreach
        // could use.
        foreach (var table in (DataAbstract[])[Tables.itemData, Tables.itemExchangeCategoryData, Tables.itemExchangeLineupData])
            table.Clear();
        base.Dispose();
    }

    // Each row holds the wool in the bag, the wool in the storage, and the number of hats for which it is enough. Locked items do not
    // count.
    [Theory]
    [InlineData(20, 5, 2)]
    [InlineData(9, 0, 0)]
    public void ItemExchangeIsLimitedByAvailableItems(int bag, int garage, int most)
    {
        Open(bag, garage);
        // With 20 and 5 wool the text is "Wool 25/10", two hats are possible and the count starts
        // at 1. With 9 wool the maximum and the count are both 0, and the button is off.
        Assert.Equal(($"Wool {bag + garage}/10", most, Math.Min(most, 1), most > 0),
            (Cost, Page.countInput.maxCount, Page.countInput.nowCount, Page.button.Interactable));
    }

    [Theory]
    [InlineData(9, 0, "Wool: Rams lose it.")]
    [InlineData(9, 50, "Wool: 50 locked")]
    [InlineData(10, 50, "")]
    public void ExchangeWindowTellsSourceOrLockedCountOfMissingItems(int wool, int locked, string told)
    {
        StringTable.QuestItemsAreLocked = "{0}: {1} locked";
        Open(wool, 0, locked);
        var text = Part<Text>(Page, "descriptionText").Value;
        // The hint is the first line and starts with the item's name. With 10 wool nothing is
        // missing, so the text does not start with it and counts as empty.
        Assert.Equal(told, text.StartsWith("Wool", StringComparison.Ordinal) ? text.Split('\n')[0] : "");
    }

    // After a failed exchange only the server knows how many items are left, so the window requests the number again.
    [Theory]
    [InlineData("16 16", "Wool 5/10")]
    [InlineData("16 22", "Wool 15/10")]
    public void ExchangeWindowUpdatesRemainingItems(string answers, string cost)
    {
        var rest = new Queue<string>(answers.Split(' '));
        server.Answer<ItemExchangeExecRequestPacket>(_ =>
        {
            var result = (ServerApiResult)int.Parse(rest.Dequeue());
            // Starting from 25 wool, two successes leave 5, and a success followed by a failure
            // leaves 15.
            _inBag -= result == GAMEAPIRESULT_OK ? 10 : 0;
            return new ItemExchangeExecResponsePacket { result = result };
        });
        Open(25, 0);
        // Two hats lead to two requests with one answer each, so the queue must be empty at the
        // end.
        Page.countInput.nowCount = 2;
        Click(Page.button);
        Close<YesNoDialog>("yesButton");
        Close<OkDialog>("button");
        Assert.Equal((cost, 0), (Cost, rest.Count));
    }

    /// <summary>
    /// Unless a test says otherwise, 50 locked wool lie in the bag, so a window that counted them
    /// would show a wrong cost or maximum.
    /// </summary>
    void Open(int bag, int garage, int locked = 50)
    {
        _inBag = bag;
        server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = [Pile(1, _inBag), Pile(2, locked) with { locked = true }] })
            .Answer<GarageListByPageRequest>(_ => new GarageListByPageResponsePacket { dataS = [Pile(3, garage)] });
        ItemExchangeWindowController.Create(Shop, null);
        Settle();
        Settle();
    }

    static void Close<T>(string button) where T : Component
    {
        // The dialog only appears once the preceding click and its answers are processed, so it
        // must not be looked up earlier.
        Settle();
        Settle();
        Click(Part<Button>(Scenes.FindComponent<T>()!, button));
        Settle();
    }

    static Bag Pile(long uid, int count) => new() { itemUniqueNo = uid, itemNo = Wool, itemCount = count };
}
