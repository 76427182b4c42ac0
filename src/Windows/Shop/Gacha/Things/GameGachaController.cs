/*
 * Runs a shop window in which each tab is a separate draw with its own price, prizes and cost
 * item. Open adds the tabs and buttons, loads the player's items and selects the first draw.
 * Select sets currentGacha, costItem and lineupInfos, on which the rows, the texts and Draw rely,
 * so it has to run before any of them. After a draw, ReupdateTask loads the items again and
 * selects the same draw.
 */
using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>The window of draws with an unlimited number of prizes. A shop can offer several, each on its own tab.</summary>
public sealed class GameGachaController : ThingDrawController
{
    /// <summary>
    /// Shop number with which the pet menu opens this window. StartWindow also uses it to choose
    /// the window name.
    /// </summary>
    const int ShopOfPets = 0;

    /// <summary>
    /// Prize lists by draw ID. They are kept while the window exists, as a draw does not use up
    /// prizes here.
    /// </summary>
    readonly Dictionary<int, GameGachaListLineupResponse.LineupData[]> gachaLineupDict = [];
    GameGachaListLineupResponse.LineupData[] lineupInfos = [];
    GameGachasElement? currentGacha;

    public override string frameTitle => gachas.FirstOrDefault()?.title ?? "";

    List<GameGachasElement> gachas => GlobalResources.instance.gameGachasData.FindShopNoElements(shopNo);

    public static GameGachaController Create(int shopNo, FrameWindowNavigation? navi = null)
    {
        var window = Create<GameGachaController>(navi);
        window.shopNo = shopNo;
        return window;
    }

    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.AddWindow(NPCType.EventCollaboGacha, npc => Create(npc.shopNo).Object, NpcServices.Ending.Release);
        PetMenuWindowController.AddWindow(PetMenuWindowController.CategoryType.Copper, PetManageUI24, "item-pet-basket", (_, navi) => Create(ShopOfPets, navi));
    }

    protected override IEnumerator StartWindow()
    {
        ShowPage(BoxGameGachaContentView.path, shopNo == ShopOfPets ? UiWindowNameEnum.Unknown : UiWindowNameEnum.EventCollaboGachaWindow);
        yield break;
    }

    protected override IEnumerator Open()
    {
        // A shop without draws leaves the page hidden.
        if (gachas is not [var first, ..])
            yield break;
        foreach (var gacha in gachas)
            view.AddTab(gacha.id, gacha.name, () => Run(Select(gacha)));
        view.gachaSingleButton.OnClick.Add(() => Run(Draw(isSet: false)));
        view.gachaMultiButton.OnClick.Add(() => Run(Draw(isSet: true)));
        // Comes before Select, which shows how many cost items the player has.
        yield return UpdateInventory();
        yield return Select(first);
        UIUtil.Visible(view, true);
    }

    protected override IEnumerator ReupdateTask()
    {
        yield return UpdateInventory();
        // currentGacha is set by then, because Open selects a draw before the page and its buttons
        // become visible.
        yield return Select(currentGacha!);
    }

    protected override void ShowPrize(BoxGameGachaItemBar row, int index)
    {
        var prize = lineupInfos[index];
        var tables = GlobalResources.instance;
        if (tables.itemData.Find(prize.item_no) is not { } item)
            return;
        // The chance depends on the server's time, so it is looked up whenever a row is loaded. At
        // most two decimals are shown, with a point in every language: 2.50 becomes 2.5% and 3
        // becomes 3%.
        var chance = tables.gameGachaPrizeData.GetChance(currentGacha!.box_id, prize.item_no, SceneManager.serverTimeManager.EmulationTime);
        row.Show(item, $"{GameConstants.countPrefix} 1", chance.ToString("0.##", CultureInfo.InvariantCulture) + "%", prize.new_flg ? PrizeOfSeason : "");
        row.button.OnClick.Clear();
        row.button.OnClick.Add(() => ShowDetail(item));
    }

    IEnumerator Select(GameGachasElement gacha)
    {
        currentGacha = gacha;
        // Set before SetTexts, since costItemPossessionCount counts the items that match costItem.
        costItem = GlobalResources.instance.itemData.Find(gacha.cost_item);
        if (!gachaLineupDict.TryGetValue(gacha.id, out var prizes))
        {
            yield return CommonUtilBase.WhileConnecting(CommonApi.GameGachaListLineupStart_New(answer => prizes = answer, gacha.id));
            // Without an answer the list stays empty and uncached, so the next selection asks
            // again.
            if (prizes is not null)
                gachaLineupDict[gacha.id] = prizes;
        }
        lineupInfos = prizes ?? [];
        view.ChooseTab(gacha.id);
        // The preview shows the prize with the highest rare value, the first of them if several
        // are equal.
        view.ShowPrizes(lineupInfos.Length, lineupInfos.OrderByDescending(prize => prize.rare).FirstOrDefault().item_no);
        view.SetTexts(costItem!, costItemPossessionCount, gacha.cost_amount, gacha.set_count, gacha.set_cost_amount);
    }

    IEnumerator Draw(bool isSet)
    {
        var gacha = currentGacha!;
        // A set has its own total price, which need not be a multiple of the single one: 10 draws
        // may cost 45 where one costs 5.
        return GachaTask(isSet ? gacha.set_cost_amount : gacha.cost_amount, isSet ? gacha.set_count : 1, Ask);

        IEnumerator Ask(Action<Outcome> dst)
        {
            GameGachaDoResponse? reply = null;
            yield return CommonUtilBase.WhileConnecting(CommonApi.GameGachaDoStart(answer => reply = answer, gacha.id, isSet));
            if (reply is null)
                yield break;
            // Hands the result to GachaTask, which reports a failure to the player. If there is no
            // reply, it keeps its initial failure.
            dst(new(reply.result, reply.overflowItemNoS));
            if (reply.result == GAMEAPIRESULT_OK)
                GameGachaResultController.Create(reply, gacha.sendLocation, frameWindowNavigation).onBackButtonEvent = () => GoOn(gacha.isSendLocationGmMail);
        }
    }
}
