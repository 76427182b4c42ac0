using System.Collections;

namespace PaidShop;

// Data that change while the shop is open.
public partial class PaidShopManager
{
    DateOnly _day = Today;

    // The current day, calculated two seconds late, so that a new day has certainly begun on the server as well.
    static DateOnly Today => EventDay.Of(SceneManager.serverTimeManager.EmulationTime.AddSeconds(-2));

    /// <summary>Loads the prizes of a draw, unless all of them are known.</summary>
    public static IEnumerator LoadPrizes(GachaDetailInfo gacha)
    {
        if (gacha.gacha_prize is { } known && known.Length >= gacha.gacha_prize_count && known.Length > 0)
            yield break;
        if (gacha.inGameGachaElement is not null)
            yield return CommonUtilBase.WhileConnecting(PaidShopUtil.GetGameGachaPrizeList(prizes =>
            {
                if (prizes is not null)
                {
                    gacha.gacha_prize = [.. prizes];
                    gacha.gacha_prize_count = prizes.Count;
                }
            }, gacha.gacha_id));
        else
            yield return CommonUtilBase.WhileConnecting(PaidShopUtil.GetGachaPrizeList((prizes, _) => gacha.gacha_prize = prizes, gacha.gacha_id, 0, all: true));
    }

    /// <summary>Loads the player's coins and updates them in all windows. The callback receives true if the server has answered.</summary>
    IEnumerator UpdateCoinInfo(Action<bool> dst) => PaidShopUtil.GetCoinInfo((gems, given, tickets, isHere) =>
    {
        if (!this.Exists())
            return;
        gemData.gem = gems;
        gemData.freeGem = given;
        gemData.ticket = tickets;
        ShowGems();
        dst(isHere);
    });

    void ShowGems()
    {
        window?.frameArea.SetGemValue(gemData.freeGem, gemData.paidGem, gemData.ticket);
        direction?.UpdateGem();
    }

    /// <summary>Loads the player's coins behind the connecting dialog. If the server does not answer, the shop closes.</summary>
    IEnumerator UpdateCoinsOrClose(Action<bool> dst)
    {
        var isHere = false;
        yield return CommonUtilBase.WhileConnecting(UpdateCoinInfo(answered => isHere = answered));
        dst(isHere);
        if (!isHere)
            yield return InitFailCloseTask(InitResult.Fail_GetGem);
    }

    /// <summary>Loads the current prices of a prize draw, and how often it was made.</summary>
    static IEnumerator GachaSetUpdate(Action<bool>? dst, GachaDetailInfo gacha)
    {
        GachaSaleStatus? status = null;
        yield return PaidShopUtil.GetGachaSaleStatus((answer, _) => status = answer, gacha.gacha_id);
        if (status?.gacha_id == gacha.gacha_id)
        {
            gacha.free_remaining = status.free_remaining;
            gacha.gacha_set = status.gacha_set;
            gacha.total_revolving = status.total_revolving;
            gacha.user_revolving = status.user_revolving;
            gacha.user_sales_period_revolving = status.user_sales_period_revolving;
            gacha.user_daily_revolving = status.user_daily_revolving;
        }
        dst?.Invoke(status is not null);
    }

    /// <summary>When a new day begins, updates all prize draws that have a daily limit.</summary>
    IEnumerator BeginDay()
    {
        _day = Today;
        foreach (var gacha in shopData.gachaList.FindAll(gacha => gacha.hasDailyRevolingLimit || gacha.category == (int)GachaCategory.Free))
        {
            yield return GachaSetUpdate(null, gacha);
            if (gacha.category == (int)GachaCategory.Free && freeGachaRemainData is { } free)
                free.remainCount = gacha.free_remaining;
        }
        window?.UpdatePrice();
        detailWindow?.UpdatePrice();
    }

    /// <summary>Updates the number of prizes left in a prize box. Calls back with the number of drawn prizes.</summary>
    static IEnumerator BoxGachaInfoUpdate(Action<int>? dst, GachaDetailInfo gacha)
    {
        yield return LoadPrizes(gacha);
        GachaSaleStatus? status = null;
        yield return PaidShopUtil.GetGachaSaleStatus((answer, _) => status = answer, gacha.gacha_id);
        if (status?.gacha_id != gacha.gacha_id)
        {
            dst?.Invoke(0);
            yield break;
        }
        gacha.user_sales_period_revolving = status.user_sales_period_revolving;
        var drawn = status.acquired_gacha_prize ?? [];
        foreach (var prize in gacha.gacha_prize ?? [])
        {
            // The prize box may have been refilled since the last visit, so prizes that are not listed as drawn count as available.
            prize.stack = drawn.Contains(prize.prize_id) ? 0 : 1;
            if (Array.IndexOf(status.gacha_prize ?? [], prize.prize_id) is >= 0 and var at)
                prize.stack = status.gacha_prize_stock![at];
        }
        dst?.Invoke(drawn.Length);
    }

    IEnumerator UpdateTimeLimitResource()
    {
        if (timeLimitResourceList is null)
            yield break;
        TimeLimitResourceListResponsePacket? reply = null;
        yield return CommonApi.TimeLimitResourceListGetStart(answer => reply = answer, TimeLimitResourceElement.ResourceType.GameGacha);
        foreach (var held in reply?.resources ?? [])
        {
            var at = timeLimitResourceList.FindIndex(pack => pack.packet.masterId == held.masterId);
            if (at >= 0)
                timeLimitResourceList[at] = timeLimitResourceList[at] with { packet = held };
        }
    }
}
