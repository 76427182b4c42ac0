using System.Collections;

namespace GELM;

/// <summary>The guild's guardians and facilities. All windows about guardians share this data.</summary>
public sealed class GuildGuardianData
{
    readonly GuildDataController guild = new();
    readonly int cageDefaultNum = GlobalResources.instance.constData.guildGuardianCageCount;

    public List<GuildGuardianBreedingData> breedingDataList { get; private set; } = [];
    public FacilityData[] facilityDatas { get; private set; } = [];

    public GuildInfo guildInfo => guild.Info;
    public long gp => guildInfo.deliveryPoint;
    public int guardianNum => breedingDataList.Count;

    /// <summary>Number of dens, and so the most guardians that the guild can have.</summary>
    public int cageNum => cageDefaultNum + buff.cage;

    public GuildGuardianFacilityBuffData buff => new(facilityDatas, GlobalResources.instance);

    /// <summary>Whether the player may make decisions about guardians, as master or deputy.</summary>
    public bool isMasterOrSubMaster => guild.IsLeading;

    public void TakePoints(long points) => guild.TakePoints(points);

    /// <summary>Loads all data from the server again.</summary>
    public IEnumerator UpdateTask()
    {
        TaskHandle[] questions =
        [
            CommonApi.GuildGuardianGetInfo(guardians => breedingDataList = [.. guardians.Select(guardian => new GuildGuardianBreedingData(guardian))]),
            CommonApi.GuildGuardianGetFacilityInfo(facilities => facilityDatas = facilities),
        ];
        yield return guild.LoadCommonData();
        foreach (var question in questions)
            yield return question;
    }
}
