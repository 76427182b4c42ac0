using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// Base class of the windows in which players pay for draws with items from the bag and storage. Derived classes supply the prizes and send
/// the requests.
/// </summary>
public abstract class ThingDrawController : FrameWindowController
{
    List<InventoryListResponsePacket.Bag> belongings = [];
    readonly TaskBlockGroup _tasks = new();

    /// <summary>Result of a prize draw.</summary>
    /// <param name="Result">Result from the server.</param>
    /// <param name="Full">IDs of the items for which there was no room.</param>
    protected sealed record Outcome(ServerApiResult Result, int[]? Full);

    protected int shopNo { get; set; }
    protected BoxGameGachaContentView view { get; private set; } = null!;
    protected ItemElement? costItem { get; set; }

    /// <summary>Number of items with which the player can pay for prize draws. Locked items do not count.</summary>
    protected int costItemPossessionCount => CountCostItems(isLocked: false);

    public override void OnStartContent(CategoryInfo info)
    {
        view = (BoxGameGachaContentView)info.contentView!;
        UIUtil.Visible(view, false);
        view.onLoadPrize.Add((cell, index) => ShowPrize(cell.Get<BoxGameGachaItemBar>()!, index));
        Run(Open());
    }

    /// <summary>Fills the page, which stays hidden until a prize draw is available.</summary>
    protected abstract IEnumerator Open();

    protected abstract void ShowPrize(BoxGameGachaItemBar row, int index);

    /// <summary>Loads the prizes and the player's items again.</summary>
    protected abstract IEnumerator ReupdateTask();

    /// <summary>Starts a coroutine, unless another one is still running.</summary>
    protected void Run(object task)
    {
        StartTask(_tasks.Alone(Wait));

        IEnumerator Wait()
        {
            yield return task;
        }
    }

    protected void ShowDetail(ItemElement item) => Run(Until.Gone(ItemDetailController.Create(item, frameWindowNavigation)));

    protected IEnumerator UpdateInventory() =>
        CommonUtilBase.WhileConnecting(CommonUtil.GetBagAndGarageItemList((bag, garage) => belongings = [.. bag, .. garage], isLockItem: true));

    /// <summary>Makes prize draws after a confirmation.</summary>
    /// <param name="price">Number of items that the draws cost.</param>
    /// <param name="times">Number of draws.</param>
    /// <param name="draw">Sends the request, and shows the prizes if it succeeds.</param>
    protected IEnumerator GachaTask(int price, int times, Func<Action<Outcome>, IEnumerator> draw)
    {
        var name = costItem!.jpName;
        if (costItemPossessionCount < price)
        {
            yield return OkDialog.Tell(BoxGameGachaUI9, CountCostItems(isLocked: true) is > 0 and var locked ? string.Format(QuestItemsAreLocked, name, locked)
                : $"{GetStringTable(BoxGameGachaUI11, name)}\n\n{costItem._jpDescription}");
            yield break;
        }
        var isSure = false;
        yield return YesNoDialog.Create(yes => isSure = yes, GetStringTable(BoxGameGachaUI14, name, price, times));
        if (!isSure)
            yield break;
        var outcome = new Outcome(GAMEAPIRESULT_FAIL, null);
        yield return draw(answer => outcome = answer);
        if (outcome.Result == GAMEAPIRESULT_OK)
            yield break;
        yield return OkDialog.Tell(BoxGameGachaUI9, outcome switch
        {
            { Full.Length: > 0 } => GetStringTable(BoxGameGachaUI19, Morvik.DataUtil.ItemElementToNameString(outcome.Full)),
            { Result: GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER } => GetStringTable(BoxGameGachaUI13),
            _ => GetStringTable(BoxGameGachaUI10),
        });
        yield return ReupdateTask();
    }

    int CountCostItems(bool isLocked) => belongings.Where(item => item.itemNo == costItem?.itemNo && item.locked == isLocked).Sum(item => item.itemCount);

    /// <summary>Called when the player has closed the list of prizes.</summary>
    protected void GoOn(bool isByMail)
    {
        Run(ReupdateTask());
        if (isByMail)
            CoroutineManager.Shared.StartTask(MailMenuWindow.GetNotYetReadMail());
    }
}
