using System.Globalization;
using System.Reflection;

namespace LocalServer;

/// <summary>Items that protect from bad conditions. Their scripts say from which and how far: "resist_sleeprate 5" for a twentieth.</summary>
public sealed class ResistCase : Feature
{
    const string Rate = "rate";

    static readonly Dictionary<string, FieldInfo> Rates = typeof(BadStatusResistCaseGetAddStatusResponse).GetFields().ToDictionary(field => field.Name);

    /// <summary>The same in the sum of all bonuses: "resist_sleep" is "addSleepResistRate" there.</summary>
    static readonly (FieldInfo from, FieldInfo to)[] _bonuses =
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
            StatusCase.Answer<BadStatusResistCaseMarkingResponse>(player, StatusCase.Protections.Mark(player, request.item_uid, request.targetIndex)));
        OnPlayer<BadStatusResistCaseUnMarkingRequest>((player, request) =>
            StatusCase.Answer<BadStatusResistCaseUnMarkingResponse>(player, StatusCase.Protections.Unmark(player, request.item_uid)));
        OnPlayer<BadStatusResistCaseByPageRequest>((player, request) =>
            player.Session.Send(StatusCase.Protections.Page<BadStatusResistCaseByPageResponsePacket>(player, request)));
        OnPlayer<BadStatusResistCaseGetAddStatusRequest>((player, _) => player.Session.Send(Sums(player.Character)));
        server.Get<Bonuses>().Add((character, sum) =>
        {
            if (Corrections.Of(character, server) is { resistCaseDisabled: true })
                return;
            var sums = Sums(character);
            foreach (var (from, to) in _bonuses)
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
        foreach (var entry in script.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var name, var percent] && name.EndsWith(Rate, StringComparison.Ordinal)
                && Rates.TryGetValue(name[..^Rate.Length], out var rate) && float.TryParse(percent, CultureInfo.InvariantCulture, out var gain))
                rate.SetValue(sums, (float)rate.GetValue(sums)! + gain / 100);
        }
    }
}
