using System.Collections;

public partial class SceneManager
{
    /// <summary>The name of the field while it is shown.</summary>
    public SceneObject? mapNamePlateObj { get; private set; }

    /// <summary>What the account has to hand in before it may craft.</summary>
    public PenaltyItemGetInfoResponsePacket.PenaltyItemInfo[] penaltyItems { get; private set; } = [];

    public bool hasDeliveryPenaltyItem =>
        Array.Exists(penaltyItems, item => item.penaltyType == PenaltyItemGetInfoResponsePacket.PenaltyType.Delivery);

    /// <summary>The account has to upgrade something with items that it lacks.</summary>
    public bool hasUpgradePenaltyItem => Array.Exists(penaltyItems,
        item => item is { penaltyType: PenaltyItemGetInfoResponsePacket.PenaltyType.Upgrade, need_item_amount: > 0 });

    public IEnumerator UpdatePenaltyItemInfo()
    {
        yield return netManager.ExchangePacket<PenaltyItemGetInfoResponsePacket>(reply => penaltyItems = reply.penalty_item_infoS!,
            new PenaltyItemGetInfoRequestPacket());
    }

    /// <summary>Shows the name of the field for a moment.</summary>
    public void ReserveMapNamePlateShow(string in_mapName, float startTime)
    {
        if (mapNamePlateObj.Exists())
            mapNamePlateObj.Destroy();
        mapNamePlateObj = FadingNotice.Show("GELM/MapNamePlate/MapNamePlate",
            IsChannelDisp ? $"{in_mapName} ch{netManager.channelNo}" : in_mapName, seconds: 2);
    }
}
