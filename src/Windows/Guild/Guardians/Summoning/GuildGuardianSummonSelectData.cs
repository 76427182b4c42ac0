using System.Collections;

namespace GELM;

/// <summary>Guardians that the guild can summon, and the items that members have given for them.</summary>
public sealed class GuildGuardianSummonSelectData(GuildGuardianData guardianData)
{
    /// <summary>An item that is needed to summon a guardian.</summary>
    /// <param name="itemElement">Item in the tables.</param>
    /// <param name="deliveredCount">Number that the guild has collected.</param>
    /// <param name="haveCount">Number that the player could give.</param>
    /// <param name="maxCount">Number needed in total.</param>
    public sealed record DeliveredItemInfo(ItemElement itemElement, int deliveredCount, int haveCount, int maxCount)
    {
        public int restCount => Math.Max(0, maxCount - deliveredCount);
    }

    readonly GuildGuardianDeliveryData items = new();
    GuardianDeliveData[] guardianDeliveDatas = [];

    public GuildGuardianData guardianData { get; } = guardianData;

    /// <summary>Whether the guild has any guardian yet.</summary>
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
