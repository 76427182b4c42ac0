using SystemExtension.GameNumber;

namespace GELM.Quest;

public sealed partial class QuestInfo
{
    // Empty when it has to be written anew.
    string _progressText = "";
    string? _questDescription;

    public string questDescription => _questDescription ??= element.isAccountType ? $"{element.description}\n\n{META.accountQuestAttention}" : element.description;

    /// <summary>A line for each thing to collect, then for each monster to defeat. Nobody counts them for a quest that is done.</summary>
    public string progressText => _progressText.Length > 0 ? _progressText : _progressText = string.Join('\n', Lines()).TrimEnd();

    IEnumerable<string> Lines()
    {
        foreach (var (item, counted) in element.targetItems.Zip(collectProgresses))
        {
            var have = isClear ? item.count : counted;
            if (element.isTargetCollect && item.isValid)
                yield return $"{item.itemElement!.fullName} "
                    + $"(<color={(have < item.count ? "red" : "white")}>{Math.Min(have, item.count).DigitText()}</color>/{item.count.DigitText()})";
        }
        foreach (var (mob, done) in element.targetMobs.Zip(defeatProgresses))
        {
            if (element.isTargetDefeat && mob.isValid)
                yield return $"{mob.monsterElement!.monster_jname} ({(isClear ? mob.count : done).DigitText()}/{mob.count.DigitText()})";
        }
        if (element.isTargetSpDefeat)
            yield return META.spDefeatQuestAttention;
    }
}
