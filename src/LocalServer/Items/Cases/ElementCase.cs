/*
 * Adds up the element values of the items in the element case and gives them to the sum of bonuses
 * and to clients. Sums does the calculation for either attack or defense, directly from the item
 * scripts, so nothing is stored that could become outdated. Putting items in, taking them out and
 * paging are left to StatusCase.Elements.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// Case for items that protect their owner from an element, or strengthen attacks with it. The values are in the items' scripts:
/// "upProperElementUpRate 2 1 0.02" adds 2% for water at level 1.
/// </summary>
public sealed class ElementCase : Feature
{
    public ElementCase(Server server) : base(server)
    {
        server.Get<Bonuses>().Add((character, sum) =>
        {
            // With this correction, both lists in the sum stay as they are. It is checked only
            // here, so the status replies below still show the values.
            if (Corrections.Of(character, server) is { elementCaseDisabled: true })
                return;
            // These lists are assigned and not added to, so they replace what the sum held before.
            sum.highElementUpStatusS = Sums(character, HiElementType.Attack);
            sum.highElementResistStatusS = Sums(character, HiElementType.Defense);
        });
        // Items go in and out one at a time; any other amount is refused before the case is
        // touched.
        OnPlayer<ElementCaseInRequest>((player, request) => AnswerAndUpdate<ElementCaseInResponse>(player,
            request.amount == 1 ? StatusCase.Elements.Mark(player, request.item_uid, request.targetIndex) : GAMEAPIRESULT_INVAILD_PARAMETER));
        OnPlayer<ElementCaseOutRequest>((player, request) => AnswerAndUpdate<ElementCaseOutResponse>(player,
            request.amount == 1 ? StatusCase.Elements.Unmark(player, request.item_uid, (InventoryType)request.dst_inventory) : GAMEAPIRESULT_INVAILD_PARAMETER));
        OnPlayer<ElementCaseByPageRequest>((player, request) => player.Session.Send(StatusCase.Elements.Page<ElementCaseByPageResponsePacket>(player, request)));
        OnPlayer<ElementCaseListRequest>((player, _) => player.Session.Send(new ElementCaseListResponse
        {
            capacity = StatusCase.Elements.Size.Of(player.Character, server),
            dataS = [.. StatusCase.Elements.In(player.Character, server).Select(item => ItemRecords.Of(item, server))],
        }));
        OnPlayer<HighElementCaseGetStatusRequest>((player, _) => player.Session.Send(new HighElementCaseGetStatusResponsePacket
        {
            up_statusS = Sums(player.Character, HiElementType.Attack),
            resist_statusS = Sums(player.Character, HiElementType.Defense),
        }));
        OnPlayer<ElementCaseGetAddStatusRequest>((player, _) =>
        {
            // Sums returns one entry per attribute, so the keys cannot collide. Elements without
            // an entry are reported as 0.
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
    /// Reads the commands in the scripts of all items, keeps those for the wanted side and groups
    /// them by their first number, the attribute. Levels and values are both added up: "2 1 0.02"
    /// and "2 1 0.03" after the same command word give attribute 2 with level 2 and value 0.05.
    /// Items without a script, or missing from the tables, add nothing.
    /// </summary>
    HighElementCaseStatus[] Sums(Character character, HiElementType side) =>
        [.. StatusCase.Elements.In(character, Server).SelectMany(item => ScriptCommand.Read(Server.Tables.itemData.Find(item.No)?.script ?? ""))
            .Where(command => CommonUtilBase.CheckResistHightElement(command.Word) == side)
            .GroupBy(command => (int)command.Number(0)).OrderBy(same => same.Key)
            .Select(same => new HighElementCaseStatus
            {
                attribute = same.Key, level = same.Sum(command => command.Number(1)), value = same.Sum(command => command.Number(2)),
            })];
}
