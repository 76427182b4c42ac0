using System.Collections;
using static CreatinRequest;
using static ServerApiResult;

// Requests for crafting and improving items. The server decides, and the caller evaluates the result.
public partial class CommonApi
{
    public static TaskHandle CreationStart(Action<CreationResponsePacket> dst, int recipe_no, long[] cost_item_uidS, int[]? rewrite_items) =>
        CreationStart(dst, CreationMode.Npc, recipe_no, cost_item_uidS, rewrite_items);

    public static TaskHandle CreationStart(Action<CreationResponsePacket> dst, bool npc_mode, int recipe_no, long[] cost_item_uidS) =>
        CreationStart(dst, npc_mode ? CreationMode.Npc : CreationMode.Player, recipe_no, cost_item_uidS, null);

    public static TaskHandle CreationStart(Action<CreationResponsePacket> dst, CreationMode npc_mode, int recipe_no, long[] cost_item_uidS, int[]? rewrite_items) =>
        CreationStart(dst, npc_mode, recipe_no, cost_item_uidS, null, rewrite_items);

    public static TaskHandle CreationStart(Action<CreationResponsePacket> dst, CreationMode npc_mode, int recipe_no, long[] cost_item_uidS,
        MinimumItemInfo[]? spc_cost_itemS, int[]? rewrite_items) =>
        CreationStart(dst, npc_mode, recipe_no, cost_item_uidS, spc_cost_itemS, false, rewrite_items);

    public static TaskHandle CreationStart(Action<CreationResponsePacket> dst, CreationMode npc_mode, int recipe_no, long[] cost_item_uidS,
        MinimumItemInfo[]? spc_cost_itemS, bool ignore_lock, int[]? rewrite_items) =>
        NetManager.inst.ExchangePacket(dst, new CreatinRequest(recipe_no, cost_item_uidS, npc_mode, spc_cost_itemS, ignore_lock, rewrite_items));

    public static TaskHandle CreationStart(Action<CreationListResponsePacket> dst, CreatinListRequest request) =>
        NetManager.inst.ExchangePacket(dst, request);

    /// <summary>Crafts an item several times with a skill. All crafts use the same list of materials.</summary>
    public static TaskHandle CreationListForSkillStart(Action<CreationListForSkillResponsePacket> dst, int create_count, int recipe_no, long[] cost_item_uidS) =>
        NetManager.inst.ExchangePacket(dst, new CreationListForSkillRequest(create_count, recipe_no, cost_item_uidS));

    /// <summary>Crafts items one after the other with a skill, and stops at the first failure.</summary>
    public static IEnumerator CreationListForSkillStartInternal(Action<CreationListForSkillResponsePacket> dst, int create_count, int recipe_no, long[] cost_item_uidS)
    {
        var made = new List<CreationResponsePacket>();
        for (var n = 1; n <= create_count; n++)
        {
            yield return CreationStart(made.Add, npc_mode: false, recipe_no, cost_item_uidS);
            if (made.Count < n || made[^1].result != GAMEAPIRESULT_OK)
                break;
        }
        dst(new()
        {
            recipe_no = recipe_no,
            list = [.. made.Select(craft => new CreationListResponse.CreationList
            {
                result = craft.result, amount = craft.amount, created_in_garage = craft.created_in_garage, item_no = craft.item_no,
            })],
        });
    }

    /// <summary>Requests two numbers about the current bonus for crafting. Their meaning depends on the server.</summary>
    public static TaskHandle GetCreationBonusStart(Action<int, int> dst) => GameCommandApi.CallCommand(args => dst(args.Int(0), args.Int(1)), "GetCreationBonus");

    /// <summary>Gets the recipes whose chance of success is temporarily higher.</summary>
    public static TaskHandle GetCreationBonusListStart(Action<CreationBonusInfo[]> dst) => GameCommandApi.CallCommand(args => dst(
        [.. Enumerable.Range(0, Math.Max(args.Int(0), 0))
            .Select(i => new CreationBonusInfo(args.Int(2 * i + 1), TimeSpan.FromSeconds(args.Long(2 * i + 2))))]), "GetCreationBonusL");
}

/// <summary>A recipe whose chance of success is temporarily higher, and the remaining time.</summary>
public readonly record struct CreationBonusInfo(int recipe_no, TimeSpan rest_time);
