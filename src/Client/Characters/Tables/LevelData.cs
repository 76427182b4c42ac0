/// <summary>How much experience each level takes.</summary>
public sealed class LevelData : DataAbstract<LevelElement>
{
    const int LeastMaxLv = 1900;

    int? _currentVersion;

    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    /// <summary>Which of the tables in the file counts.</summary>
    public int currentVersion => _currentVersion ??= tables.constData.characterExpTableVersion;

    public int GetMaxLv(DateTime currentTime) =>
        elements.Where(level => level.version == currentVersion).Select(level => (int)level.level).Append(LeastMaxLv).Max();

    /// <summary>The highest level that can be reached.</summary>
    public int lastLevel => elements.Where(level => level.version == currentVersion).Select(level => (int)level.level).DefaultIfEmpty().Max();

    public LevelElement? Find(int lv, DateTime currentTime)
    {
        var searched = Math.Min(lv, GetMaxLv(currentTime));
        return FindInternal(level => level.version == currentVersion && level.level == searched);
    }
}
