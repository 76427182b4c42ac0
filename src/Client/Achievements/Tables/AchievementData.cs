/// <summary>Table of all achievements.</summary>
public sealed class AchievementData : DataParseRecordDicAbstract<int, AchievementElement>
{
    public override bool Create(byte[]? bytes) => Create("Acheivements", bytes, reader => reader.ReadInt(), ReadElement, achievement => achievement.achive_no);

    /// <summary>Finds an achievement; null if it is not offered in the player's language.</summary>
    public AchievementElement? Find(int achieveNo) => Permitted(FindInternal(achieveNo));
    public AchievementElement? Find(Predicate<AchievementElement> match) => Permitted(FindInternal(match));
    public List<AchievementElement> FindAll(Predicate<AchievementElement> match) => FindAllInternal(match);

    static AchievementElement? Permitted(AchievementElement? achievement) => achievement is { isPermitLocale: true } ? achievement : null;
}
