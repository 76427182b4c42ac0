/// <summary>Table of all deeds.</summary>
public sealed class AchievementData : DataParseRecordDicAbstract<int, AchievementElement>
{
    public override bool Create(byte[]? bytes) => Create("Acheivements", bytes, reader => reader.ReadInt(), ReadElement, achievement => achievement.achive_no);

    /// <summary>Finds a deed; null if it is not offered in the player's language.</summary>
    public AchievementElement? Find(int achieveNo) => Permitted(FindInternal(achieveNo));
    public AchievementElement? Find(Predicate<AchievementElement> match) => Permitted(FindInternal(match));
    public List<AchievementElement> FindAll(Predicate<AchievementElement> match) => FindAllInternal(match);

    static AchievementElement? Permitted(AchievementElement? achievement) => achievement is { isPermitLocale: true } ? achievement : null;
}
