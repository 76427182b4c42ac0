/// <summary>Who holds the forts.</summary>
public sealed class SiegeFortDatas
{
    public SiegeFortSimpleInfo[]? fortInfos { get; set; }
    public bool isLoaded => fortInfos is not null;

    public TaskHandle Update(int allianceNo) => NetManager.inst.ExchangePacket<FortInfoListResponse>(reply => fortInfos = reply.infoS, new FortInfoListRequest());
}
