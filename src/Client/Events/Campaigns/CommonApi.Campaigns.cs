// Requests for the campaigns of NPCs. Nothing calls them, because campaigns in this world begin by themselves.
public partial class CommonApi
{
    /// <summary>Requests the campaigns that an NPC offers.</summary>
    public static TaskHandle CampaignListGetSrart(Action<GetCampaignListResponsePacket> callback, int npcNo) =>
        NetManager.inst.ExchangePacket(callback, new GetCampaignListRequestPacket(npcNo));

    public static TaskHandle CampaignApplySrart(Action<ApplyCampaignResponsePacket> callback, int campaignNo) =>
        NetManager.inst.ExchangePacket(callback, new ApplyCampaignRequestPacket(campaignNo));
}
