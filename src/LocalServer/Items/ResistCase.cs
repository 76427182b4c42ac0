/*
 * Answers the requests for the case of items that resist bad conditions: marking, unmarking,
 * listing a page, and summing the protection. CommonCase does the marking and finds the marked
 * items by the view. The sums are not stored, but calculated from the scripts of these items for
 * each request. Reflection links the words in the scripts to the fields of the response.
 */
using System.Globalization;
using System.Reflection;

namespace LocalServer;

/// <summary>Items that protect from bad conditions. Their scripts say from which and how far: "resist_sleeprate 5" for a twentieth.</summary>
public sealed class ResistCase : Feature
{
    const InventoryType View = InventoryType.COMMON_CASE_BADST_RES;
    const string Rate = "rate";

    /// <summary>
    /// Public fields of the response by name. A word in a script takes effect only if it equals
    /// such a name followed by "rate".
    /// </summary>
    static readonly Dictionary<string, FieldInfo> rates = typeof(BadStatusResistCaseGetAddStatusResponse).GetFields().ToDictionary(field => field.Name);

    public ResistCase(Server server) : base(server)
    {
        OnPlayer<BadStatusResistCaseMarkingRequest>((player, request) => player.Session.Send(new BadStatusResistCaseMarkingResponse
        {
            result = CommonCase.Mark(player, request.item_uid, View, request.targetIndex, kind => kind.badStatusResistCaseInFlg),
        }));
        OnPlayer<BadStatusResistCaseUnMarkingRequest>((player, request) => player.Session.Send(new BadStatusResistCaseUnMarkingResponse
        {
            result = CommonCase.Unmark(player, request.item_uid, View),
        }));
        OnPlayer<BadStatusResistCaseByPageRequest>((player, request) => player.Session.Send(
            ItemRecords.Page<BadStatusResistCaseByPageResponsePacket>(request, CommonCase.In(player, View), CommonCase.SlotsOfACase, server)));
        OnPlayer<BadStatusResistCaseGetAddStatusRequest>((player, _) =>
        {
            var reply = new BadStatusResistCaseGetAddStatusResponse();
            foreach (var item in CommonCase.In(player, View))
                Add(server.Tables.itemData.Find(item.No)?.script ?? "", reply);
            player.Session.Send(reply);
        });
    }

    static void Add(string script, BadStatusResistCaseGetAddStatusResponse sums)
    {
        foreach (var entry in script.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            // Entries that do not consist of a known name and a number are skipped. For example,
            // "resist_sleeprate 2.5" adds 0.025 to resist_sleep, and a second such item makes it
            // 0.05. The cast unboxes, so the fields reached here must be of type float.
            if (entry.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var name, var percent] && name.EndsWith(Rate)
                && rates.TryGetValue(name[..^Rate.Length], out var rate) && float.TryParse(percent, CultureInfo.InvariantCulture, out var gain))
                rate.SetValue(sums, (float)rate.GetValue(sums)! + gain / 100);
        }
    }
}
