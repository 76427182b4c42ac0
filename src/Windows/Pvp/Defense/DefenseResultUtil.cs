using SystemExtension.GameNumber;
using static StringTable.TableData;

public static class DefenseResultUtil
{
    /// <summary>Name of the picture for a grade; empty if the grade has none.</summary>
    public static string GetRankSpriteName(DefenseResult.Rank rank) =>
        rank is >= DefenseResult.Rank.SSS and <= DefenseResult.Rank.E ? $"pvp_{rank.ToString().ToLowerInvariant()}" : "";

    /// <summary>
    /// Text with all rewards of a defence battle. Items are listed by where they are: in the bag, in storage or in a letter.
    /// </summary>
    public static string GetRewartText(DefenseResult result)
    {
        var things = result.reward_itemS ?? [];
        var text = "";
        if (result.reward_exp > 0)
            text += result.reward_exp.ExpText().ExpPrefixed() + "\n";
        if (result.reward_jexp > 0)
            text += result.reward_jexp.JexpText().JexpPrefixed() + "\n";
        Add(thing => thing.sendBag, null);
        Add(thing => thing is { sendBag: false, sendGarage: true }, DefenseUI85);
        Add(thing => thing is { sendBag: false, sendGarage: false, sendMail: true }, DefenseUI86);
        return text;

        void Add(Predicate<DefenseResult.RewardItem> isThere, StringTable.TableData? heading)
        {
            var lines = things.Where(thing => isThere(thing)).Select(thing => (thing.cnt, GlobalResources.instance.itemData.Find(thing.id)?.jpName))
                .Where(thing => thing.jpName is not null).Select(thing => StringTable.GetStringTable(DefenseUI84, thing.jpName!, thing.cnt) + "\n").ToArray();
            if (lines.Length == 0)
                return;
            text += "\n";
            if (heading is { } place)
                text += $"{StringTable.GetStringTable(place)}\n\n";
            text += string.Concat(lines);
        }
    }
}
