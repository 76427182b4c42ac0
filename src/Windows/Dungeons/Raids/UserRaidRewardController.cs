using System.Collections;
using System.Runtime.CompilerServices;
using SystemExtension.GameNumber;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>Hands out the player's rewards of a raid, at the chest or NPC that holds them.</summary>
static class UserRaidRewardController
{
    [ModuleInitializer]
    internal static void Register() => NpcServices.Add(NPCType.UserRaidRewardbox, (_, npc) => StartTask(npc), NpcServices.Ending.QuestsAndReport);

    static IEnumerator StartTask(FieldPlayerController? npc)
    {
        var reply = new UserRaidRewardResponsePacket { result = GAMEAPIRESULT_FAIL };
        yield return CommonUtilBase.WhileConnecting(Fetch(answer => reply = answer, npc?.userRaidUID ?? 0));
        if (reply.result == GAMEAPIRESULT_OK)
        {
            UISoundManager.PlaySound(UISoundManager.SoundType.QuestClear);
            yield return UserRaidRewardDialog.Create(null, ConvertRewardRankString(reply.reward_info.reward_rank), ConvertRewardString(reply.reward_info));
            if (npc is NPCController { userRaidRewardAutoDelete: true } chest)
                SceneManager.npcManager.DestroyNPC(chest);
        }
        else
            yield return OkDialog.Tell(UserRaidRewardUI1, FailureResultString(reply.result, reply.reward_info));
    }

    public static string ConvertRewardRankString(int rank) => rank switch
    {
        1 => "S",
        2 => "A",
        3 => "B",
        _ => "C",
    };

    /// <summary>Text with all rewards. Those that did not fit into the bag come last.</summary>
    public static string ConvertRewardString(UserRaidRewardInfo info)
    {
        List<string> lines = [""];
        if (info.add_exp > 0)
            lines.Add(info.add_exp.ExpText().ExpPrefixed());
        if (info.add_jexp > 0)
            lines.Add(info.add_jexp.JexpText().JexpPrefixed());
        if (info.add_money > 0)
            lines.Add(info.add_money.MoneyText().MoneyPrefixed());
        lines.AddRange(Names(info, item => item.send_bag));
        if (Names(info, item => !item.send_bag).ToArray() is { Length: > 0 } elsewhere)
            lines.AddRange(["", GetStringTable(QuestFinishUI10), .. elsewhere]);
        return string.Join('\n', lines);
    }

    static string FailureResultString(ServerApiResult result, UserRaidRewardInfo info) => result switch
    {
        GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => string.Join('\n', Names(info, _ => true).Prepend(GetStringTable(QuestFinishUI5))),
        GAMEAPIRESULT_INVENTRY_WEIGHT_OVER => $"{GetStringTable(QuestFinishUI6)}\n{GetStringTable(QuestFinishUI19)}{CalcRewardItemWeight(info)}",
        GAMEAPIRESULT_TOO_MANY_PET_AMOUNT => GetStringTable(UserRaidRewardUI3),
        GAMEAPIRESULT_USERRAID_ALREADY_REWARD_GET => GetStringTable(UserRaidRewardUI4),
        GAMEAPIRESULT_TOO_MANY_MONEY => GetStringTable(Common_Error_TooManyMoney),
        _ => StringTable.SystemUI1,
    };

    static IEnumerator Fetch(Action<UserRaidRewardResponsePacket> dst, int raid_uid)
    {
        var reply = new UserRaidRewardResponsePacket { result = GAMEAPIRESULT_FAIL };
        yield return CommonApi.UserRaidRewardStart(answer => reply = answer, raid_uid);
        dst(reply);
        if (reply.result != GAMEAPIRESULT_OK)
            yield break;
        var items = reply.reward_info.item_infoS!;
        if (items.Any(item => item.unique_id > 0) && ShortCutManager.m_inst is { } bar)
            yield return bar.AllItemShortCutUpdate();
        foreach (var item in items)
            GameSystem.inst.questData.UpdateCollectCount(item.id, item.num);
    }

    static IEnumerable<string> Names(UserRaidRewardInfo info, Func<UserRaidItemInfo, bool> isMeant) =>
        from item in info.item_infoS ?? []
        where isMeant(item)
        let row = GlobalResources.instance.itemData.Find(item.id)
        where row is not null
        select $"{row.fullName} x {item.num}";

    static long CalcRewardItemWeight(UserRaidRewardInfo info) =>
        (info.item_infoS ?? []).Sum(item => (long)(GlobalResources.instance.itemData.Find(item.id)?.weight ?? 0) * item.num);
}
