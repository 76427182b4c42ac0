using System.Collections;
using SystemExtension.GameNumber;
using static InventoryListResponsePacket;
using static StringTable.TableData;

namespace GELM;

/// <summary>Window in which upgrading an item also costs money.</summary>
public abstract class PaidFeedingWindowController : FeedingWindowController
{
    long costAmount;

    static long money => PlayerController.inst.playerStatus.money;

    /// <summary>Amount (such as experience) of one piece of a material, from which the price is calculated.</summary>
    protected abstract long PricedAs(Bag item);

    /// <summary>Price for using up materials of this total amount.</summary>
    protected abstract long GetCost(long amount);

    protected override IEnumerator StartWindow()
    {
        // Fetches the player's money again, because the price is shown beside it.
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
