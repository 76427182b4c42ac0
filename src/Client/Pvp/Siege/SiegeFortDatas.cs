/// <summary>Who holds the forts.</summary>
public sealed class SiegeFortDatas
{
    public SiegeFortSimpleInfo[]? fortInfos { get; set; }
    public bool isLoaded => fortInfos is not null;

    public TaskHandle Update(int allianceNo) => NetManager.inst.ExchangePacket<FortInfoListResponse>(reply => fortInfos = reply.infoS, new FortInfoListRequest());

    /// <summary>Whether a player may come in where only the owners of certain forts are let in: his alliance must have won one while he was with it.</summary>
    public bool IsPermit(int guildNo, int allianceNo, DateTime guildJoinTime, int[] fortNos) => fortNos.Length == 0
        || guildNo > 0 && allianceNo > 0 && Array.Exists(fortInfos ?? [],
            fort => fortNos.Contains(fort.fort_no) && fort.owner_allience_no == allianceNo && fort.owner_change_time >= guildJoinTime);
}
