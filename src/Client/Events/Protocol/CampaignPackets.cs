using System.Runtime.CompilerServices;
using static PacketType;

static class CampaignPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GetCampaignListRequestPacket, GetCampaignListResponsePacket>(PACKET_TYPE_GET_CAMPAIGN_LIST);
        PacketRegistry.Add<ApplyCampaignRequestPacket, ApplyCampaignResponsePacket>(PACKET_TYPE_APPLY_CAMPAIGN);
    }
}

public sealed class GetCampaignListRequestPacket(int shopNo) : RequestPacket
{
    public int shopNo = shopNo;

    public override void Body(Codec c) => c.I32(ref shopNo);
}

/// <summary>Campaigns that an NPC offers.</summary>
public sealed class GetCampaignListResponsePacket : ResponsePacket
{
    public struct CampaignInfo
    {
        public int CampaignNo;
        public bool IsApplied;
    }

    public List<CampaignInfo>? CampaignInfoList;

    public override void Body(Codec c)
    {
        var count = (short)(CampaignInfoList?.Count ?? 0);
        c.I16(ref count);
        c.Items(ref CampaignInfoList, Math.Max((int)count, 0), (c, ref campaign) =>
        {
            c.I32(ref campaign.CampaignNo);
            c.Bool(ref campaign.IsApplied);
        });
    }
}

public sealed class ApplyCampaignRequestPacket(int campaignNo) : RequestPacket
{
    public int campaignNo = campaignNo;

    public override void Body(Codec c) => c.I32(ref campaignNo);
}

public sealed class ApplyCampaignResponsePacket : ResponsePacket
{
    public ServerApiResult Result;

    public override void Body(Codec c) => c.I32(ref Result);
}
