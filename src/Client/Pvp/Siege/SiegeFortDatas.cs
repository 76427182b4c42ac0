using System.Collections;
using System.Runtime.CompilerServices;

/// <summary>Owners of all forts, and the guilds of the player's alliance with the dates on which they joined.</summary>
public sealed class SiegeFortDatas
{
    public SiegeFortSimpleInfo[]? fortInfos { get; set; }

    /// <summary>Guilds of the player's alliance; null if the alliance owns no fort.</summary>
    public SiegeGetAllianceGuildResponse? myAlliInfo { get; set; }

    public bool isLoaded => fortInfos is not null;

    public TaskHandle Update(int allianceNo) => CoroutineManager.Shared.StartTask(Refresh(allianceNo));

    /// <summary>
    /// Whether a player may enter a place that is reserved for the owners of certain forts. The alliance must have conquered one of these
    /// forts while the player and the guild already belonged to it.
    /// </summary>
    public bool IsPermit(int guildNo, int allianceNo, DateTime guildJoinTime, int[] fortNos)
    {
        if (fortNos.Length == 0)
            return true;
        if (guildNo <= 0 || allianceNo <= 0 || fortInfos is null || myAlliInfo is null)
            return false;
        var guild = Array.Find(myAlliInfo.infoS!, member => member.guild_no == guildNo);
        return guild.guild_no > 0 && fortNos.Where(no => no > 0).Any(no => Array.Find(fortInfos, fort => fort.fort_no == no) is { fort_no: > 0 } held
            && held.owner_allience_no == allianceNo
            && (held.has_taken != 0 ? held.has_taken > 0 : held.owner_change_time >= guild.joined.ToLocalTime() && held.owner_change_time >= guildJoinTime));
    }

    // Update the banners of all players as soon as a fort has a new owner.
    [ModuleInitializer]
    internal static void Register() => NetManager.AddNotification("notify_fort_banner_change",
        _ => CommonUtilBase.StartCoroutine(GameSystem.inst.siegeFortDatas.ShowBanners()));

    IEnumerator ShowBanners()
    {
        // Reload the player's guild first, because it may have joined another alliance in the meantime.
        yield return PlayerController.inst.UpdateGuildInfo();
        yield return Refresh(PlayerController.inst.alliNo);
        SceneManager.opcManager.UpdateLifeBarPanel(nameUpdate: false, iconUpdate: true);
        PlayerController.inst.LifeBarUpdate(nameUpdate: false, iconUpdate: true);
    }

    IEnumerator Refresh(int allianceNo)
    {
        yield return CommonApi.FortInfoListingStart(forts => fortInfos = forts);
        myAlliInfo = null;
        if (allianceNo > 0 && Array.Exists(fortInfos ?? [], fort => fort.owner_allience_no == allianceNo))
            yield return Morvik.ServerAPI.AllianceMemberInfo(reply => myAlliInfo = reply, allianceNo);
    }
}
