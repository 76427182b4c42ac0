/*
 * Carries out prize draws and hands the prizes to the animation. OnClickSpinGacha sends draws paid
 * with game items to SpinGameGachaTask and the others to SpinGachaTask, which asks CheckPayment
 * first unless the draw is free. Both end in Show when they succeed and remember the draw in
 * lastSpinGacha, so that the animation's button can repeat it. isBusy is held while a task runs,
 * and CheckPayment releases it itself if the draw does not go ahead.
 */
using System.Collections;
using static GachaPurchaseInfo;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

// Prize draws that are paid with coins, tickets or items, or that are free.
public partial class PaidShopManager
{
    GachaSpinData? lastSpinGacha;

    void OnClickSpinGacha(GachaSpinData data) => StartFree(() => data.type == SpinType.Game ? SpinGameGachaTask(data) : SpinGachaTask(data, isContinue: false));

    /// <summary>
    /// Finds the current set by its set_id and keeps the old one if it is no longer offered. The
    /// repeated draw goes through SpinGachaTask, including the check of the balance and the
    /// question.
    /// </summary>
    void OnClickDirectionOneMore()
    {
        if (!isBusy && lastSpinGacha is { } last)
            // The price may have risen after the last prize draw, so it is looked up again.
            StartTask(SpinGachaTask(last with { set = Array.Find(last.info.gacha_set, set => set.set_id == last.set.set_id) ?? last.set }, isContinue: true));
    }

    void OnClickDirectionClose()
    {
        if (isBusy)
            return;
        // Forgetting the draw keeps a late click on the repeat button from starting another one.
        lastSpinGacha = null;
        StartTask(direction!.EndDirectionTask());
        LeadLessonOut();
    }

    IEnumerator SpinGachaTask(GachaSpinData spinData, bool isContinue)
    {
        isBusy = true;
        var type = spinData.type;
        var gacha = spinData.info;
        var set = spinData.set;
        yield return LoadPrizes(gacha);
        // Free draws need neither a balance nor a confirmation.
        var isReady = type == SpinType.Free;
        if (!isReady)
            yield return CheckPayment(spinData, ready => isReady = ready);
        // CheckPayment has already cleared isBusy at this point.
        if (!isReady)
            yield break;

        var result = PurchaseResult.Fail;
        var answer = new GachaPurchaseInfo();
        var remaining = false;
        var isOpen = true;
        // Read before paying, so that a lower balance afterwards shows that coins or tickets were
        // taken.
        var before = Purse;
        CommonUtilBase.CreateConnectDialog();
        try
        {
            tutorialTask?.LeadOut();
            yield return PaidShopUtil.PurchaseExec((GachaPurchaseInfo purchase) => answer = purchase, gacha.gacha_id, set,
                type switch { SpinType.Ticket => "gacha_point_use", SpinType.Free => "gacha_daily_free", _ => "gacha_purchase" });
            result = answer.GetPurchaseResult();
            if (result == PurchaseResult.PurchaseOk)
                GameSystem.inst.tutorialFlowManager.MarkLearned(TutorialActionElement.ActionType.ShopGacha);
            // The prize draw, the free draws left and the balance are refreshed after a refusal
            // too, because the server's data may differ from what is shown.
            yield return GachaSetUpdate(null, gacha);
            if (type == SpinType.Free && freeGachaRemainData is { } free)
                free.remainCount = gacha.free_remaining;
            if (gacha.box_flg)
                yield return BoxGachaInfoUpdate(drawn => remaining = gacha.gacha_prize_count - drawn >= set.stack, gacha);
            else
                remaining = !gacha.isOverRevoling;
            yield return UpdateCoinInfo(isHere => isOpen = isHere);
        }
        finally
        {
            // Removes the connection dialog even if a request throws, as it would otherwise stay
            // on the screen.
            CommonUtilBase.DeleteConnectDialog();
        }
        window!.UpdatePrice();
        detailWindow!.UpdatePrice();
        detailWindow.UpdateTag();
        if (!isOpen)
        {
            // Without a known balance the shop cannot go on, so it closes and isBusy stays set.
            yield return InitFailCloseTask(InitResult.Fail_GetGem);
            yield break;
        }
        if (result == PurchaseResult.PurchaseOk)
        {
            lastSpinGacha = spinData;
            // The previous animation has to be put away before the next one starts.
            if (isContinue)
                yield return direction!.SleepDirectionTask();
            // Free draws and draws whose price changes do not offer a repeat in the animation.
            Show(answer, gacha, isContinue, continueOk: remaining && type != SpinType.Free && !gacha.switch_prices);
        }
        else if (result != PurchaseResult.PointShortage)
            yield return TutorialTaskAbstract.SetFocus(
                tutorialTask, OkDialog.Tell(GachaSelectWindowUI12, GetStringTable(RefusalOf(result, hasPaid: Purse < before))), null);
        isBusy = false;
        if (result != PurchaseResult.PurchaseOk)
            LeadLessonOut();
        // Runs after isBusy is cleared. A tutorial gets no offer to buy coins.
        if (result == PurchaseResult.PointShortage && tutorialTask is null)
            yield return AddGemTaskWithConfirmDialog(set.coin_expense_type, set.price);
    }

    /// <summary>
    /// Known reasons have their own text. For the others, the balance decides: if it fell, the
    /// player sees the text that BuyItemTask shows after a successful purchase, or else a general
    /// failure.
    /// </summary>
    static TableData RefusalOf(PurchaseResult result, bool hasPaid) => result switch
    {
        PurchaseResult.FreeGachaNot => GachaSelectWindowUI15,
        PurchaseResult.GachaTicketShortage => GachaSelectWindowUI28,
        PurchaseResult.PurchaseLimitOver => ACShopMainUI36,
        PurchaseResult.IpAddressBlocked => GachaSelectWindowUI39,
        _ => hasPaid ? ACShopItemBuyUI13 : GachaSelectWindowUI13,
    };

    /// <summary>Checks whether the player can pay for a prize draw, and asks for confirmation.</summary>
    IEnumerator CheckPayment(GachaSpinData spinData, Action<bool> dst)
    {
        var isForTickets = spinData.type == SpinType.Ticket;
        var set = spinData.set;
        // If a prize draw can be paid with coins or with tickets, the usual price is in coins. The price in tickets is a separate property.
        var price = isForTickets ? set.price_gacha_point : set.price;
        if (isForTickets ? gemData.ticket < price : !PaidShopUtil.IsEnoughGem(set.coin_expense_type, price, gemData))
        {
            // Released before the messages, since the caller just stops.
            // AddGemTaskWithConfirmDialog sets it again for its own dialog.
            isBusy = false;
            if (tutorialTask is { } lesson)
                lesson.SetFocus(window!, window!.frameArea.close, null);
            else if (isForTickets)
                yield return OkDialog.Tell(GachaSelectWindowUI12, GachaSelectWindowUI28);
            else
                yield return AddGemTaskWithConfirmDialog(set.coin_expense_type, price);
            yield break;
        }
        var isSure = false;
        yield return TutorialTaskAbstract.SetFocus(tutorialTask, YesNoDialog.Create(yes => isSure = yes, GetStringTable(GachaSelectWindowUI6),
            $"{spinData.info.name}\n{GetStringTable(GachaSelectWindowUI36, "", price, GetStringTable(isForTickets ? GachaSelectWindowUI37 : AvatarGachaWindowUI2), set.stack, "")}"
                + (isForTickets ? "" : Balance(set.coin_expense_type, price))), isYes: true, null);
        // A yes keeps the shop busy for the draw that follows, while a no releases it.
        isBusy = isSure;
        dst(isSure);
    }

    /// <summary>
    /// Draws with items from the game instead of coins or tickets. The item has to be in
    /// timeLimitResourceList, which supplies its name and the quantity held. The finally block
    /// clears isBusy on each way out.
    /// </summary>
    IEnumerator SpinGameGachaTask(GachaSpinData spinData)
    {
        isBusy = true;
        try
        {
            var gacha = spinData.info;
            var set = spinData.set;
            var pack = timeLimitResourceList!.Find(held => held.element.id == gacha.inGameGachaElement!.gachaElement.timeLimitResourceId)!;
            var name = pack.element.name;
            var held = pack.packet.quantity;
            if (held < set.price)
            {
                yield return OkDialog.Tell(GachaSelectWindowUI12, PaidShopUI27, name, held);
                yield break;
            }
            yield return LoadPrizes(gacha);
            var isSure = false;
            yield return YesNoDialog.Create(yes => isSure = yes, GetStringTable(GachaSelectWindowUI6),
                $"{GetStringTable(PaidShopUI28, name, set.price, set.stack)}\n{GetStringTable(PaidShopUI29, name, held)}");
            if (!isSure)
                yield break;
            GameGachaDoResponse? reply = null;
            // The last argument tells whether the set has more than one draw: false for a stack of
            // 1, true for 10.
            yield return CommonUtilBase.WhileConnecting(CommonApi.GameGachaDoStart(answer => reply = answer, gacha.gacha_id, set.stack > 1));
            // The quantities are reloaded whether or not the draw succeeded, so that the next
            // check uses the current number.
            yield return CommonUtilBase.WhileConnecting(UpdateTimeLimitResource());
            if (reply is not { result: GAMEAPIRESULT_OK })
            {
                // If the answer lists items that did not fit, their names are shown one per line.
                // A missing answer or an empty list gives the general failure text.
                var full = (reply?.overflowItemNoS ?? []).Select(no => GlobalResources.instance.itemData.Find(no)?.fullName).ToArray();
                yield return OkDialog.Tell(GachaSelectWindowUI12,
                    full.Length > 0 ? GetStringTable(EventCollaboGachaUI16, string.Join('\n', full)) : GetStringTable(GachaSelectWindowUI13));
                yield break;
            }
            var drawn = new GachaPurchaseInfo();
            drawn.SetData(reply);
            lastSpinGacha = spinData;
            detailWindow!.UpdateTag();
            // No repeat is offered, because the repeat button starts SpinGachaTask, which does not
            // take game items.
            Show(drawn, gacha, isContinue: false, continueOk: false);
        }
        finally
        {
            isBusy = false;
        }
    }

    void Show(GachaPurchaseInfo drawn, GachaDetailInfo gacha, bool isContinue, bool continueOk)
    {
        // The movie is skipped if there are fewer than two prizes or no rare one among them.
        var shown = new GachaDirection.DispData(continueOk, gemOk: true, GlobalResources.instance.constData.enableGachaTicket,
            skipMovie: gacha.gacha_prize_count < 2 || !gacha.isRareExist, skipOpen: false);
        // The name is set before either animation starts, because both receive this object.
        drawn.name = gacha.name;
        if (isContinue)
            direction!.StartContinueDirection(drawn, shown);
        else
            direction!.StartDirection(drawn, shown);
    }
}
