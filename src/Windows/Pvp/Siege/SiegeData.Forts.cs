using System.Collections;

namespace GELM.Siege;

// Forts and their owners, and the time that new members have to wait before they may enter.
public partial class SiegeData
{
    // Date on which the guild joined its alliance, and date on which the player joined the guild. The default value stands for long ago.
    DateTime allianceJoinDate, guildJoinDate;
    List<TowerContents>? towerContentsList;

    /// <summary>A fort with the guilds that hold it.</summary>
    public sealed class TowerContents
    {
        public SiegeFortSimpleInfo fortInfo;
        public required SiegeFortsElement element { get; init; }
        public List<GuildInfoGetRespons> guildInfoList { get; } = [];

        /// <summary>Whether the player's alliance or another one holds the fort. Both are false for a free fort.</summary>
        public bool isOwnOwner, isOtherOwner;
    }

    /// <summary>
    /// Time until the player may enter forts; null if there is nothing to wait for. Call <see cref="LoadJoinDates"/> first.
    /// </summary>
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

    /// <summary>Calls back with all forts in the order of their table.</summary>
    public IEnumerator GetTowerrContentsTask(Action<List<TowerContents>> dst, bool forceUpdate = false)
    {
        if (forceUpdate || towerContentsList is null)
            yield return LoadForts();
        dst(towerContentsList ?? []);
    }

    // Builds a new list, so that the former one stays complete while the new one loads.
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
