/*
 * Runs a shop window in which each tab is a numbered box with a limited stock of prizes. Open
 * looks up the shop's data, adds tabs and buttons, then calls ReupdateTask, which asks the server
 * for the current box, loads the player's items and refreshes texts and list. Clicks start Draw or
 * NextLineupMigrationTask through Run, and a successful one leads back to ReupdateTask.
 * boxGachaInfos holds the prizes on show, whereas currentBoxNo, totalInventoryCount and
 * isNextLineup describe the current box, whichever tab is chosen.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using SystemExtension.GameNumber;
using static BoxGachaLineupInfoResponsePacket;
using static BoxGameGachasElement;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// The window of draws from boxes with a limited number of prizes. The next box opens once the best prize has been drawn.
/// </summary>
public sealed class BoxGameGachaController : ThingDrawController
{
    const int gachaMultiMaxTimes = 10;

    /// <summary>
    /// Prizes by box number, so that going back to a tab needs no new request. MoveOn empties it.
    /// </summary>
    readonly Dictionary<int, BoxGachaInfo[]> boxGachaInfoDic = [];
    BoxGameGachasElement boxGameGachasElement = null!;
    List<BoxGachaGroupElement> boxGachaGroupElementList = [];
    BoxGachaInfo[] boxGachaInfos = [];
    /// <summary>
    /// totalInventoryCount is the number of prizes left in the current box, summed over its rows.
    /// </summary>
    int currentBoxNo, totalInventoryCount, gachaMultiTimes;
    bool isNextLineup;

    public override string frameTitle => GlobalResources.instance.boxGameGachasData.FindShopNo(shopNo)?.title ?? "";

    /// <summary>
    /// 0 means that no box follows, also when the current box is not in the group.
    /// </summary>
    int nextNo => boxGachaGroupElementList.Find(box => box.boxNo == currentBoxNo)?.nextNo ?? 0;

    public static BoxGameGachaController Create(int shopNo, FrameWindowNavigation? navi = null)
    {
        var window = Create<BoxGameGachaController>(navi);
        window.shopNo = shopNo;
        return window;
    }

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.BoxGameGacha, npc => Create(npc.shopNo).Object);

    protected override IEnumerator StartWindow()
    {
        ShowPage(BoxGameGachaContentView.path, UiWindowNameEnum.BoxGameGacha);
        yield break;
    }

    protected override IEnumerator Open()
    {
        var tables = GlobalResources.instance;
        // Leaving early keeps the page hidden, as OnStartContent has made it invisible.
        if (tables.boxGameGachasData.FindShopNo(shopNo) is not { } gacha || tables.itemData.Find(gacha.costItemNo) is not { } cost)
            yield break;
        boxGameGachasElement = gacha;
        costItem = cost;
        boxGachaGroupElementList = tables.boxGachaGroupData.FindAll(gacha.id);
        if (boxGachaGroupElementList.Count == 0)
            yield break;
        // The names stay empty until UpdateContentView sets them, because they depend on which box
        // is current.
        foreach (var box in boxGachaGroupElementList)
            view.AddTab(box.boxNo, "", () => Run(ShowBox(box.boxNo)));
        view.gachaSingleButton.OnClick.Add(() => Run(Draw(1)));
        // gachaMultiTimes is read at the click, so the button follows each later ReupdateTask.
        view.gachaMultiButton.OnClick.Add(() => Run(Draw(gachaMultiTimes)));
        view.nextLineupButton.OnClick.Add(() => Run(NextLineupMigrationTask()));
        yield return ReupdateTask();
        UIUtil.Visible(view, true);
    }

    protected override IEnumerator ReupdateTask()
    {
        yield return UpdateCurrentInfoTask();
        // Moves on from an empty box, but only once, so that two empty boxes cannot lead to each other forever.
        if (totalInventoryCount < 1 && nextNo != 0)
        {
            // The result can be ignored, since the next request asks the server which box is
            // current now.
            yield return MoveOn(_ => { });
            yield return UpdateCurrentInfoTask();
        }
        // Has to come before the calculation below, which counts the cost items in the loaded
        // inventory.
        yield return UpdateInventory();
        var price = boxGameGachasElement.costItemAmount;
        // The lowest of what the player can pay, the maximum and what is left in the box. With 63
        // items, a price of 5 and 7 prizes left, that is min(12, 10, 7) = 7. A price of 0 would
        // divide by zero. Below 2, SetTexts hides the button.
        gachaMultiTimes = price == 0 ? 0 : Math.Min(costItemPossessionCount / price, Math.Min(gachaMultiMaxTimes, totalInventoryCount));
        UpdateContentView();
        // Returns to the tab of the current box. Its prizes have just been cached by
        // UpdateCurrentInfoTask, so this normally sends no second request.
        yield return ShowBox(currentBoxNo);
    }

    protected override void ShowPrize(BoxGameGachaItemBar row, int index)
    {
        var prize = boxGachaInfos[index];
        if (GlobalResources.instance.itemData.Find(prize.item_id) is not { } item)
            return;
        var left = $"{GetStringTable(BoxGameGachaUI6)} {prize.box_count}{GetStringTable(Common_Join_Char)}{prize.total_box_count}";
        row.Show(item, $"x {prize.item_count.DigitText()}", prize.box_count > 0 ? left : $"<color=red>{left}</color>", prize.reset_flg ? GetStringTable(BoxGameGachaUI5) : "");
        // The row may have shown another prize before, whose handler would otherwise still open
        // its details.
        row.button.OnClick.Clear();
        row.button.OnClick.Add(() => ShowDetail(item));
    }

    IEnumerator UpdateCurrentInfoTask()
    {
        BoxGachaLineupInfoResponsePacket? reply = null;
        // Box number 0 asks for the current box, whose real number comes back in box_no.
        yield return CommonUtilBase.WhileConnecting(CommonApi.BoxGachaLineupInfoStart(answer => reply = answer, boxGameGachasElement.id, 0));
        // After a failed request the previous box, count and flag stay as they were.
        if (reply is not { result: GAMEAPIRESULT_OK, infoS: { } prizes })
            yield break;
        currentBoxNo = reply.box_no;
        boxGachaInfoDic[currentBoxNo] = prizes;
        totalInventoryCount = prizes.Sum(prize => prize.box_count);
        // The next box can be opened when one exists and a prize with reset_flg has run out, even
        // if other prizes are left.
        isNextLineup = nextNo != 0 && Array.Exists(prizes, prize => prize is { reset_flg: true, box_count: < 1 });
    }

    void UpdateContentView()
    {
        var price = boxGameGachasElement.costItemAmount;
        view.SetTexts(costItem!, costItemPossessionCount, price, gachaMultiTimes, price * gachaMultiTimes);
        view.nextLineupButtonText.Value = GetStringTable(BoxGameGachaUI2, nextNo);
        view.nextLineupButton.Object.Active = isNextLineup;
        foreach (var box in boxGachaGroupElementList)
            view.NameTab(box.boxNo, (box.boxNo == currentBoxNo ? GetStringTable(BoxGameGachaUI3) : "") + GetStringTable(BoxGameGachaUI4, boxGameGachasElement.name, box.boxNo));
    }

    // Shows the prizes of any box. Draws always come from the current one.
    IEnumerator ShowBox(int boxNo)
    {
        if (!boxGachaInfoDic.TryGetValue(boxNo, out var prizes))
        {
            BoxGachaLineupInfoResponsePacket? reply = null;
            yield return CommonUtilBase.WhileConnecting(CommonApi.BoxGachaLineupInfoStart(answer => reply = answer, boxGameGachasElement.id, boxNo));
            prizes = reply?.infoS ?? [];
            // A failed answer is not cached, so choosing the tab again repeats the request.
            if (reply is { result: GAMEAPIRESULT_OK })
                boxGachaInfoDic[boxNo] = prizes;
        }
        // Must be set before ShowPrizes, because ShowPrize reads the rows from this array by
        // index.
        boxGachaInfos = prizes;
        view.ChooseTab(boxNo);
        view.ShowPrizes(prizes.Length, Array.Find(prizes, prize => prize.reset_flg).item_id);
    }

    IEnumerator NextLineupMigrationTask()
    {
        // Starts as a failure, so nothing is reloaded if the next box is not open yet or no answer
        // arrives.
        var result = GAMEAPIRESULT_FAIL;
        if (isNextLineup)
            yield return MoveOn(answer => result = answer);
        if (result == GAMEAPIRESULT_OK)
            yield return ReupdateTask();
    }

    IEnumerator MoveOn(Action<ServerApiResult> dst)
    {
        // The current box is refilled for its next turn, so the cached prizes are outdated.
        boxGachaInfoDic.Clear();
        yield return CommonUtilBase.WhileConnecting(CommonApi.BoxGachaNextLineupStart(reply => dst(reply.result), boxGameGachasElement.id, currentBoxNo));
    }

    IEnumerator Draw(int gachaCount)
    {
        if (totalInventoryCount < 1)
        {
            yield return OkDialog.Tell(BoxGameGachaUI9, BoxGameGachaUI20);
            yield break;
        }
        // GachaTask checks the player's items and asks for confirmation before it calls Ask.
        yield return GachaTask(boxGameGachasElement.costItemAmount * gachaCount, gachaCount, Ask);

        IEnumerator Ask(Action<Outcome> dst)
        {
            BoxGachaDrawResponsePacket? reply = null;
            yield return CommonUtilBase.WhileConnecting(CommonApi.BoxGachaDrawStart(answer => reply = answer, boxGameGachasElement.id, currentBoxNo, gachaCount));
            // Without a reply, dst is not called, and GachaTask keeps its initial failure, tells
            // the player and reloads.
            if (reply is null)
                yield break;
            dst(new(reply.result, reply.overflowItemNoS));
            // After a success the reload waits until the player closes the result window, when
            // GoOn runs it.
            if (reply.result == GAMEAPIRESULT_OK)
                BoxGameGachaResultController.Create(reply, boxGameGachasElement.sendLocation, frameWindowNavigation).onBackButtonEvent =
                    () => GoOn(boxGameGachasElement.sendLocation == SendLocation.GMMail);
        }
    }
}
