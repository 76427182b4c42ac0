using System.Collections;

namespace GELM;

/// <summary>Who can be summoned, and what members have brought for that.</summary>
public sealed class GuildGuardianSummonSelectData(GuildGuardianData guardianData)
{
    /// <summary>One of the things that a guardian asks for.</summary>
    /// <param name="itemElement">What it is.</param>
    /// <param name="deliveredCount">How many the guild has together.</param>
    /// <param name="haveCount">How many the player could bring.</param>
    /// <param name="maxCount">How many it takes.</param>
    public sealed record DeliveredItemInfo(ItemElement itemElement, int deliveredCount, int haveCount, int maxCount)
    {
        public int restCount => Math.Max(0, maxCount - deliveredCount);
    }

    readonly GuildGuardianDeliveryData items = new();
    GuardianDeliveData[] guardianDeliveDatas = [];

    public GuildGuardianData guardianData { get; } = guardianData;

    /// <summary>Whether a guardian lives with the guild already.</summary>
    public bool isAppointGuardian => guardianData.guardianNum > 0;

    public bool hasFreeCage => guardianData.guardianNum < guardianData.cageNum;

    public IEnumerator UpdateTask()
    {
        var deliveries = CommonApi.GuildGuardianGetDelive(delivered => guardianDeliveDatas = delivered);
        yield return guardianData.UpdateTask();
        yield return items.UpdateTask();
        yield return deliveries;
    }

    public List<DeliveredItemInfo> GetDeliveredItemInfoList(GuildGuardianElement guardian) =>
    [
        .. from need in guardian.items
           where need is { no: > 0, amount: > 0 }
           let item = GlobalResources.instance.itemData.Find(need.no)
           where item is not null
           let delivered = Array.Find(guardianDeliveDatas, delivery => delivery.guardian == guardian.id && delivery.item_no == need.no).amout
           select new DeliveredItemInfo(item, Math.Min(delivered, need.amount), items.Count(need.no), need.amount),
    ];
}
