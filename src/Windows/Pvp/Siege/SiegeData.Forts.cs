using System.Collections;

namespace GELM.Siege;

// The forts, and how long somebody who is new waits for them.
public partial class SiegeData
{
    // Without a date it is long ago.
    DateTime allianceJoinDate, guildJoinDate;
    List<TowerContents>? towerContentsList;

    /// <summary>A fort with those who hold it.</summary>
    public sealed class TowerContents
    {
        public SiegeFortSimpleInfo fortInfo;
        public required SiegeFortsElement element { get; init; }
        public List<GuildInfoGetRespons> guildInfoList { get; } = [];

        /// <summary>The own alliance holds it, or another one; neither when nobody does.</summary>
        public bool isOwnOwner, isOtherOwner;
    }

    /// <summary>How long the player still has to wait; none once he may go in. <see cref="LoadJoinDates"/> comes first.</summary>
    public FortWait? wait => FortWait.Of(allianceJoinDate, guildJoinDate, SceneManager.serverTimeManager.EmulationTime, Constants.siegeFortsJoinNeedPassDay);

    public IEnumerator LoadJoinDates()
    {
        GetCharacterProfileRespons? profile = null;
        GuildInfoGetRespons? guild = null;
        AllianceData[] members = [];
        yield return Morvik.ServerAPI.CharacterProfile(reply => profile = reply, PlayerController.inst.playerNo);
        yield return GuildInfo(reply => guild = reply, 0);
        yield return AllianceMembersInfo(found => members = found, 0);
        guildJoinDate = CommonUtilBase.GetTimeOnLocale(profile?.info.guild_join_date ?? default);
        allianceJoinDate = CommonUtilBase.GetTimeOnLocale(Array.Find(members, member => member.guild_no == guild?.info.guild_no).joined);
    }

    /// <summary>Calls back with all forts, in their order.</summary>
    public IEnumerator GetTowerrContentsTask(Action<List<TowerContents>> dst, bool forceUpdate = false)
    {
        if (forceUpdate || towerContentsList is null)
            yield return LoadForts();
        dst(towerContentsList ?? []);
    }

    // The list from before stays whole for readers meanwhile.
    IEnumerator LoadForts()
    {
        SiegeFortSimpleInfo[]? forts = null;
        SiegeGetAllianceInfoResponse? own = null;
        yield return CommonApi.FortInfoListingStart(found => forts = found);
        yield return AllianceInfo(reply => own = reply, 0);
        if (forts is null)
            yield break;
        var all = new List<TowerContents>();
        foreach (var fort in forts)
        {
            if (GlobalResources.instance.siegeFortsData.Find(fort.fort_no) is not { } row)
                continue;
            var contents = new TowerContents { fortInfo = fort, element = row };
            all.Add(contents);
            if (fort is not { owner_allience_no: > 0, owner_guild_no: > 0 })
                continue;
            contents.isOwnOwner = own?.info.alli_no == fort.owner_allience_no;
            contents.isOtherOwner = !contents.isOwnOwner;
            AllianceData[] members = [];
            yield return AllianceMembersInfo(found => members = found, fort.owner_allience_no);
            foreach (var member in members)
            {
                yield return GuildInfo(guild =>
                {
                    if (guild is not null)
                        contents.guildInfoList.Add(guild);
                }, member.guild_no);
            }
        }
        towerContentsList = [.. all.OrderBy(fort => fort.element.displayOrder).ThenBy(fort => fort.element.fort_no)];
    }
}
