/// <summary>What can be achieved.</summary>
public sealed class AchievementData : DataParseRecordDicAbstract<int, AchievementElement>
{
    public override bool Create(byte[]? bytes) => Create("Acheivements", bytes, reader => reader.ReadInt(), ReadElement, achievement => achievement.achive_no);

    /// <summary>None for players of a language that does not know it.</summary>
    public AchievementElement? Find(int achieveNo) => Permitted(FindInternal(achieveNo));
    public AchievementElement? Find(Predicate<AchievementElement> match) => Permitted(FindInternal(match));
    public List<AchievementElement> FindAll(Predicate<AchievementElement> match) => FindAllInternal(match);

    static AchievementElement? Permitted(AchievementElement? achievement) => achievement is { isPermitLocale: true } ? achievement : null;
}
