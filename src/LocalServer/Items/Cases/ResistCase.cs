/*
 * Adds up the protection that the items in a character's protection case give. Sums walks over the
 * items that StatusCase.Protections returns and hands each script to Add, which raises the
 * matching fields of a message through reflection. The message goes to the client as it is, or the
 * handler registered with Bonuses adds its fields to the character's total by way of ToBonuses.
 * Putting in, taking out and listing items is left to StatusCase.
 */
using System.Globalization;
using System.Reflection;

namespace LocalServer;

/// <summary>
/// Protection case, for items that protect from harmful status effects. The items' scripts name the effect and the strength:
/// "resist_sleeprate 5" protects from sleep by 5%.
/// </summary>
public sealed class ResistCase : Feature
{
    /// <summary>
    /// Ending of the words in scripts. Add cuts it off before the look-up, so "resist_sleeprate"
    /// becomes "resist_sleep".
    /// </summary>
    const string Rate = "rate";

    /// <summary>
    /// Compared after the ending is cut off, so a script has to say "resist_allcaserate".
    /// </summary>
    const string Everything = "resist_allcase";

    /// <summary>
    /// Must stay above ToBonuses, because static fields are initialised from top to bottom and
    /// ToBonuses reads this one. The fields must be floats, or the casts further down throw.
    /// </summary>
    static readonly Dictionary<string, FieldInfo> Rates = typeof(BadStatusResistCaseGetAddStatusResponse).GetFields()
        .Where(field => field.Name.StartsWith("resist_", StringComparison.Ordinal)).ToDictionary(field => field.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>Status effects whose names in the items' scripts differ from those of the fields in the message to clients.</summary>
    static readonly Dictionary<string, string> OtherNames = new()
    {
        ["resist_confusion"] = "resist_confuse", ["resist_slowdown"] = "resist_speedDown", ["resist_castslowdown"] = "resist_castSpeedDown",
    };

    /// <summary>
    /// Pairs each field of the message with the matching field in the sum of all bonuses: "resist_sleep" belongs to "addSleepResistRate".
    /// </summary>
    static readonly (FieldInfo from, FieldInfo to)[] ToBonuses =
    [
        .. from rate in Rates.Values
            let bonus = typeof(BuffAffectInfo).GetField(rate.Name.Replace("resist_", "add") + "ResistRate",
                BindingFlags.IgnoreCase | BindingFlags.Public | BindingFlags.Instance)
            where bonus is not null
            select (rate, bonus),
    ];

    public ResistCase(Server server) : base(server)
    {
        OnPlayer<BadStatusResistCaseMarkingRequest>((player, request) =>
            AnswerAndUpdate<BadStatusResistCaseMarkingResponse>(player, StatusCase.Protections.Mark(player, request.item_uid, request.targetIndex)));
        OnPlayer<BadStatusResistCaseUnMarkingRequest>((player, request) =>
            AnswerAndUpdate<BadStatusResistCaseUnMarkingResponse>(player, StatusCase.Protections.Unmark(player, request.item_uid)));
        OnPlayer<BadStatusResistCaseByPageRequest>((player, request) =>
            player.Session.Send(StatusCase.Protections.Page<BadStatusResistCaseByPageResponsePacket>(player, request)));
        OnPlayer<BadStatusResistCaseGetAddStatusRequest>((player, _) => player.Session.Send(Sums(player.Character)));
        server.Get<Bonuses>().Add((character, sum) =>
        {
            // Only the bonus is dropped here; the client's request for the sums is answered
            // without this check.
            if (Corrections.Of(character, server) is { resistCaseDisabled: true })
                return;
            var sums = Sums(character);
            foreach (var (from, to) in ToBonuses)
                to.SetValue(sum, (float)to.GetValue(sum)! + (float)from.GetValue(sums)!);
        });
    }

    BadStatusResistCaseGetAddStatusResponse Sums(Character character)
    {
        var sums = new BadStatusResistCaseGetAddStatusResponse();
        foreach (var item in StatusCase.Protections.In(character, Server))
            Add(Server.Tables.itemData.Find(item.No)?.script ?? "", sums);
        return sums;
    }

    static void Add(string script, BadStatusResistCaseGetAddStatusResponse sums)
    {
        // "resist_sleeprate 5;resist_confusionrate 10" adds 0.05 to resist_sleep and 0.1 to
        // resist_confuse. An entry that is not exactly a name and a number is skipped.
        foreach (var entry in script.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var name, var percent] && name.EndsWith(Rate, StringComparison.Ordinal)
                && float.TryParse(percent, CultureInfo.InvariantCulture, out var gain))
            {
                foreach (var rate in Named(name[..^Rate.Length]))
                    rate.SetValue(sums, (float)rate.GetValue(sums)! + gain / 100);
            }
        }
    }

    /// <summary>
    /// An unknown name gives no fields, so its entry has no effect.
    /// </summary>
    static IEnumerable<FieldInfo> Named(string name) => name == Everything ? Rates.Values
        : Rates.TryGetValue(OtherNames.GetValueOrDefault(name, name), out var rate) ? [rate] : [];
}
