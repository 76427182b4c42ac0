using System.Globalization;
using System.Runtime.CompilerServices;

// Players who stand for a person of the field, and players whom the own one does not want to see.
public partial class FieldPlayerManager
{
    Dictionary<int, NPCElement>? eventStaffNPCDict;

    /// <summary>As whom a member of the staff is talked to.</summary>
    public NPCElement? GetEventStaffNPC(int playerNo) => (eventStaffNPCDict ??= ReadEventStaff()).GetValueOrDefault(playerNo);

    [ModuleInitializer]
    internal static void Register() => CommonUtil.OnMasterDataReloaded.Add(() => inst?.ClearConstCache());

    public void ClearConstCache()
    {
        eventStaffNPCDict = null;
        foreach (var player in opcManager.opcList.Append<FieldPlayerController?>(PlayerController.inst))
            player?.jobElement = null;
    }

    /// <summary>Takes out a player who has just been put on the black list, where such players are hidden. Taken off it, the player comes back by itself.</summary>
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
