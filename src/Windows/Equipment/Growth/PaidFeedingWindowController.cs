using System.Collections;
using SystemExtension.GameNumber;
using static InventoryListResponsePacket;
using static StringTable.TableData;

namespace GELM;

/// <summary>A window in which feeding a thing costs money as well.</summary>
public abstract class PaidFeedingWindowController : FeedingWindowController
{
    long costAmount;

    static long money => PlayerController.inst.playerStatus.money;

    /// <summary>What one piece counts for the price.</summary>
    protected abstract long PricedAs(Bag item);

    /// <summary>What it costs to feed so much.</summary>
    protected abstract long GetCost(long amount);

    protected override IEnumerator StartWindow()
    {
        // The price is shown against what the player has right now.
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(PlayerController.inst.playerStatus.UpdateStatus));
        yield return base.StartWindow();
    }

    protected override StringTable.TableData? WhyTooDear(Bag item) => Affordable(item, 1) == 0 ? EquipUogradeItemSelectUI34 : null;

    protected override long Affordable(Bag item, long count)
    {
        while (count > 0 && GetCost(costAmount + PricedAs(item) * count) > money)
            count--;
        return count;
    }

    protected override void OnChangeMaterial(Bag item, int count)
    {
        costAmount += PricedAs(item) * count;
        base.OnChangeMaterial(item, count);
    }

    protected override void ShowCost()
    {
        var page = upgradeContentView!;
        var cost = GetCost(costAmount);
        page.AmountLabel.Value = StringTable.GetStringTable(Common_GoldCostLabel);
        page.HaveMoneyLabel.Value = StringTable.GetStringTable(Common_HaveGoldLabel);
        page.Amount.Value = NeedText.Mark(cost.MoneyText().MoneyPrefixed(), cost <= money);
        page.HaveMoney.Value = money.MoneyText().MoneyPrefixed();
        enableUpgradeButton = rightList.frameCount > 0 && cost <= money;
    }
}
