/*
 * Manages the element items that a character has put in the case, and turns them into attack and
 * resistance bonuses. Storage and moves are left to CommonCase, which is told through View which
 * part of the case is meant. Sums adds up the levels for each element and is the single source of
 * the numbers, both for the Bonuses callback and for the status replies. The figures are worked
 * out anew from the items on each call, so no total has to be kept up to date.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Items whose element protects their owner, or makes the own attacks stronger, by one hundredth a level.</summary>
public sealed class ElementCase : Feature
{
    /// <summary>
    /// Passed to each CommonCase call here, so that putting in, listing and taking out work on the
    /// same part of the case.
    /// </summary>
    const InventoryType View = InventoryType.COMMON_CASE_ELE;
    const float GainOfALevel = 0.01f;

    public ElementCase(Server server) : base(server)
    {
        // This callback runs whenever the bonuses are summed, not just once at start, so it must
        // read the items of the character it is given.
        server.Get<Bonuses>().Add((character, sum) =>
        {
            sum.highElementUpStatusS = Sums(character, HiElementType.Attack);
            sum.highElementResistStatusS = Sums(character, HiElementType.Defense);
        });
        // Items go in one at a time, and any other amount is refused before CommonCase is called.
        // Fits limits the choice to items with an element.
        OnPlayer<ElementCaseInRequest>((player, request) => player.Session.Send(new ElementCaseInResponse
        {
            result = request.amount == 1 ? CommonCase.Mark(player, request.item_uid, View, request.targetIndex, Fits) : GAMEAPIRESULT_INVAILD_PARAMETER,
        }));
        OnPlayer<ElementCaseOutRequest>((player, request) => player.Session.Send(new ElementCaseOutResponse { result = TakeOut(player, request) }));
        OnPlayer<ElementCaseByPageRequest>((player, request) => player.Session.Send(
            ItemRecords.Page<ElementCaseByPageResponsePacket>(request, CommonCase.In(player, View), CommonCase.SlotsOfACase, server)));
        OnPlayer<ElementCaseListRequest>((player, _) => player.Session.Send(new ElementCaseListResponse
        {
            capacity = CommonCase.SlotsOfACase,
            dataS = [.. CommonCase.In(player, View).Select(item => ItemRecords.Of(item, server))],
        }));
        OnPlayer<HighElementCaseGetStatusRequest>((player, _) => player.Session.Send(new HighElementCaseGetStatusResponsePacket
        {
            up_statusS = Sums(player.Character, HiElementType.Attack),
            resist_statusS = Sums(player.Character, HiElementType.Defense),
        }));
        OnPlayer<ElementCaseGetAddStatusRequest>((player, _) =>
        {
            // ToDictionary throws on a repeated key, and this works because Sums returns at most
            // one entry for each element. Elements without an item are absent and are sent as 0.
            var sums = Sums(player.Character, HiElementType.Defense).ToDictionary(sum => (ElementType)sum.attribute, sum => sum.value);
            player.Session.Send(new ElementCaseGetAddStatusResponse
            {
                regist_normal = sums.GetValueOrDefault(ElementType.Unattributed1),
                regist_fire = sums.GetValueOrDefault(ElementType.Fire1),
                regist_water = sums.GetValueOrDefault(ElementType.Water1),
                regist_wind = sums.GetValueOrDefault(ElementType.Wind1),
                regist_earth = sums.GetValueOrDefault(ElementType.Earth1),
                regist_light = sums.GetValueOrDefault(ElementType.Light1),
                regist_dark = sums.GetValueOrDefault(ElementType.Dark1),
            });
        });
    }

    /// <summary>
    /// An item qualifies if its script yields an element type other than 0.
    /// </summary>
    public static bool Fits(ItemElement kind) => CommonUtilBase.GetElementType(kind.script) != 0;

    /// <summary>
    /// The amount is tested in the first arm, so it applies to both destinations. Going to the
    /// common case only removes the mark, while going to the bag moves the item out of the case.
    /// </summary>
    static ServerApiResult TakeOut(Player player, ElementCaseOutRequest request) => (InventoryType)request.dst_inventory switch
    {
        _ when request.amount != 1 => GAMEAPIRESULT_INVAILD_PARAMETER,
        InventoryType.COMMON_CASE => CommonCase.Unmark(player, request.item_uid, View),
        InventoryType.BAG => CommonCase.PutOut(player, request.item_uid, InventoryType.BAG, View),
        _ => GAMEAPIRESULT_INVAILD_PARAMETER,
    };

    /// <summary>
    /// Keeps the items of one side, groups their element types by the first level of the same
    /// element and adds up the levels. Fire items of levels 2 and 3 become one Fire1 entry with
    /// level 5 and value 0.05. The entries are sorted by element, and a side without items gives an
    /// empty array.
    /// </summary>
    HighElementCaseStatus[] Sums(Character character, HiElementType side) =>
        [.. CommonCase.In(character, View, Server).Select(item => Server.Tables.itemData.Find(item.No)?.script ?? "")
            .Where(script => CommonUtilBase.CheckResistHightElement(script) == side)
            .Select(CommonUtilBase.GetElementType).GroupBy(CommonUtilBase.GetElementLevel1).OrderBy(same => same.Key)
            .Select(same => (same.Key, Level: same.Sum(CommonUtilBase.GetElementLevel)))
            .Select(sum => new HighElementCaseStatus { attribute = sum.Key, level = sum.Level, value = sum.Level * GainOfALevel })];
}
