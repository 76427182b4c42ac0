/// <summary>Table of the experience points that each level requires.</summary>
public sealed class LevelData : DataAbstract<LevelElement>
{
    const int LeastMaxLv = 1900;

    int? _currentVersion;

    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    /// <summary>Version of the experience table that is used. The file contains several.</summary>
    public int currentVersion => _currentVersion ??= tables.constData.characterExpTableVersion;

    public int GetMaxLv(DateTime currentTime) =>
        elements.Where(level => level.version == currentVersion).Select(level => (int)level.level).Append(LeastMaxLv).Max();

    /// <summary>Highest level that characters can reach.</summary>
    public int lastLevel => elements.Where(level => level.version == currentVersion).Select(level => (int)level.level).DefaultIfEmpty().Max();

    public LevelElement? Find(int lv, DateTime currentTime)
    {
        var searched = Math.Min(lv, GetMaxLv(currentTime));
        return FindInternal(level => level.version == currentVersion && level.level == searched);
    }

    public override void Clear()
    {
        base.Clear();
        _currentVersion = null;
    }
}
