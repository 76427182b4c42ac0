using System.Collections;

namespace GELM;

/// <summary>The guardians of the own guild and all that concerns them. The windows that open one another share it.</summary>
public sealed class GuildGuardianData
{
    readonly GuildDataController guild = new();
    readonly int cageDefaultNum = GlobalResources.instance.constData.guildGuardianCageCount;

    public List<GuildGuardianBreedingData> breedingDataList { get; private set; } = [];
    public FacilityData[] facilityDatas { get; private set; } = [];

    public GuildInfo guildInfo => guild.Info;
    public long gp => guildInfo.deliveryPoint;
    public int guardianNum => breedingDataList.Count;

    /// <summary>How many guardians there is room for.</summary>
    public int cageNum => cageDefaultNum + buff.cage;

    public GuildGuardianFacilityBuffData buff => new(facilityDatas, GlobalResources.instance);

    /// <summary>Whether the player may decide about guardians.</summary>
    public bool isMasterOrSubMaster => guild.IsLeading;

    public void TakePoints(long points) => guild.TakePoints(points);

    /// <summary>Asks the server for everything anew.</summary>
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
