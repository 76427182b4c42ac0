/*
 * Tests exchanging an item several times in a row and the message the player gets.
 * ExchangeItemTask sends one request per piece, FakeServer answers from a queue of results, and
 * the callback stores the final code and text. The message depends on the kind of item, on the
 * error and on how many pieces had already been exchanged. Tables are shared, so Dispose clears
 * them.
 */
using ItemExchange;
using static ItemElement;
using static ServerApiResult;
using static StringTable.TableData;

public class ItemExchangeControllerTests : WindowTest
{
    const int Ring = 1, Pet = 2, Chair = 3;

    static GlobalResources Tables => GlobalResources.instance;

    public ItemExchangeControllerTests()
    {
        Tables.itemData.Fill(Item(Ring, "Ring"), Item(Pet, "Pet", NewItemSubKind.PET_ITEM), Item(Chair, "Chair", NewItemSubKind.GUILD_FURNITURE));
        // Lineup ids equal item numbers, so one number serves for both. Item 99 is in neither
        // table, and its exchange succeeds with a null message.
        Tables.itemExchangeLineupData.Fill(
            [.. new[] { Ring, Pet, Chair }.Select(item => new ItemExchangeLineupElement { id = item, item_id = item })]);
        foreach (var (key, text) in new[]
        {
            (ItemExchangeUI7, "no"), (Common_Error_TooManyStack, "full"), (Common_Error_TooManyWeight, "heavy"), (MyRoomUI40, "no room at home"), (ItemExchangeUI20, "{1} of {0} {2}: "),
            (ItemExchangeUI22, "pet {0} {1}"), (ItemExchangeUI23, "chair {0} {1}"), (ItemExchangeUI24, "{0} {1}"),
        })
            StringTable.SetStringTable(key, text);
    }

    public override void Dispose()
    {
        Tables.itemData.Clear();
        Tables.itemExchangeLineupData.Clear();
        base.Dispose();
    }

    // Each row holds the item, the server's answers to the partial requests (0 breaks the connection), the result and the message to the
    // player.
    [Theory]
    [InlineData(Ring, "16 16 16", GAMEAPIRESULT_OK, "Ring 3")]
    [InlineData(Ring, "16 23", GAMEAPIRESULT_INVENTRY_WEIGHT_OVER, "1 of 3 Ring: heavy")]
    [InlineData(Ring, "16 0", GAMEAPIRESULT_FAIL, "1 of 3 Ring: no")]
    [InlineData(Ring, "0", GAMEAPIRESULT_FAIL, "no")]
    [InlineData(Pet, "22", GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, "full")]
    [InlineData(Pet, "16 16 16", GAMEAPIRESULT_OK, "pet Pet 3")]
    [InlineData(Chair, "22", GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW, "no room at home")]
    [InlineData(99, "16 16 16", GAMEAPIRESULT_OK, null)]
    public void ItemExchangeStopsAtFirstFailure(int item, string answers, ServerApiResult result, string? message)
    {
        // A request beyond the listed answers would fail on the empty queue, and an answer left
        // over is caught by the check that the queue is empty.
        var rest = new Queue<string>(answers.Split(' '));
        var server = new FakeServer();
        server.Answer<ItemExchangeExecRequestPacket>(_ =>
        {
            var answer = (ServerApiResult)int.Parse(rest.Dequeue());
            if (answer == 0)
                server.Hang();
            return answer == 0 ? null : new ItemExchangeExecResponsePacket { result = answer };
        });
        (ServerApiResult, string?)? told = null;
        // Three pieces are ordered. If the second fails, the text starts with "1 of 3 Ring: "
        // followed by the reason; if the first fails, the reason stands alone.
        NetManager.inst.StartTask(new ItemExchangeController().ExchangeItemTask((code, text) => told = (code, text), item, 3));
        Settle();
        Assert.Equal((result, message), told);
        Assert.Empty(rest);
        // The connecting dialog must be gone after a broken connection too.
        Assert.False(ConnectingDialogControl.inst.exist);
    }

    static ItemElement Item(int no, string name, NewItemSubKind kind = NewItemSubKind.Non) =>
        new() { itemNo = no, jpName = name, itemKind = NewItemKind.USE, itemsubKind = kind };
}
