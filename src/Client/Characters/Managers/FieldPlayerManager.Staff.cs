using System.Globalization;
using System.Runtime.CompilerServices;

// Staff members who play the role of an NPC, and players who are blocked.
public partial class FieldPlayerManager
{
    Dictionary<int, NPCElement>? eventStaffNPCDict;

    /// <summary>The NPC whose role a staff member plays.</summary>
    public NPCElement? GetEventStaffNPC(int playerNo) => (eventStaffNPCDict ??= ReadEventStaff()).GetValueOrDefault(playerNo);

    [ModuleInitializer]
    internal static void Register() => CommonUtil.OnMasterDataReloaded.Add(() => inst?.ClearConstCache());

    public void ClearConstCache()
    {
        eventStaffNPCDict = null;
        foreach (var player in opcManager.opcList.Append<FieldPlayerController?>(PlayerController.inst))
            player?.jobElement = null;
    }

    /// <summary>
    /// Removes a player who has just been blocked, if this map hides blocked players. After being unblocked, the player reappears with the
    /// server's next report.
    /// </summary>
    public void BlackListRegist(int player_No, bool flag)
    {
        if (flag && GameSystem.inst.blackListDatas.isBackListUndispField)
            RemoveOwnersAndSummons(no => no == player_No);
    }

    public void UpdateBlackListDisp()
    {
        if (GameSystem.inst.blackListDatas is { isBackListUndispField: true } list)
            RemoveOwnersAndSummons(list.Contains);
    }

    static void RemoveOwnersAndSummons(Predicate<int> isUnwanted)
    {
        foreach (var player in opcManager.opcList.FindAll(player => isUnwanted(player.playerNo)))
            opcManager.Remove(player);
        foreach (var monster in mobManager.spownMonsterList.FindAll(monster => monster.summonMobInfo.isSummonMob && isUnwanted(monster.summonMobInfo.ownerCharaNo)))
            mobManager.RemoveSpownMonster(monster);
    }

    static Dictionary<int, NPCElement> ReadEventStaff()
    {
        var staff = new Dictionary<int, NPCElement>();
        foreach (var row in GlobalResources.instance.constData.eventStaff)
        {
            if (row.value is [var player, var npc, ..] && int.TryParse(player, CultureInfo.InvariantCulture, out var playerNo)
                && int.TryParse(npc, CultureInfo.InvariantCulture, out var npcNo) && GlobalResources.instance.npcData.Find(npcNo) is { } person)
                staff[playerNo] = person;
        }
        return staff;
    }
}
