using static PenaltyItemGetInfoResponsePacket;

public partial class SceneManager
{
    string arrivedAt = "";

    /// <summary>Banner with the map's name, while it is shown.</summary>
    public SceneObject? mapNamePlateObj { get; private set; }

    /// <summary>Items that the account must hand in or upgrade before it can craft.</summary>
    public PenaltyItemInfo[] penaltyItemInfos { get; private set; } = [];

    public bool hasDeliveryPenaltyItem => Array.Exists(penaltyItemInfos, item => item.penaltyType == PenaltyType.Delivery);

    /// <summary>Whether the account must upgrade an item and lacks the materials for it.</summary>
    public bool hasUpgradePenaltyItem => Array.Exists(penaltyItemInfos, item => item is { penaltyType: PenaltyType.Upgrade, need_item_amount: > 0 });

    public TaskHandle UpdatePenaltyItemInfo() => CommonApi.PenaltyItemGetInfo(reply => penaltyItemInfos = reply.penalty_item_infoS!);

    /// <summary>Whether a recipe would consume an item that must be handed in.</summary>
    public bool RecipeCheckIncludePenalty(ClientRecipesElement element) => element.usedMaterials.Any(
        material => Array.Exists(penaltyItemInfos, item => item.penaltyType == PenaltyType.Delivery && item.item_no == material.item_no));

    /// <summary>Shows a banner with the map's name for two seconds.</summary>
    public void ReserveMapNamePlateShow(string in_mapName, float startTime)
    {
        if (mapNamePlateObj.Exists())
            mapNamePlateObj.Destroy();
        var name = IsChannelDisp ? $"{in_mapName}\n<size=20>ch{netManager.channelNo}</size>" : in_mapName;
        arrivedAt = name;
        TweenMessageManager.Instance.AddBannerQueue(() =>
            name == arrivedAt && !NoticeEdge.isMapLarge ? mapNamePlateObj = FadingNotice.Show("GELM/MapNamePlate/MapNamePlate", name, seconds: 2) : null);
    }
}
