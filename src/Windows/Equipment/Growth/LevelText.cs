/// <summary>Text for the level of an item or a pet, such as "Lv3/10 (40%)".</summary>
static class LevelText
{
    /// <param name="level">Level, now or in the future.</param>
    /// <param name="last">Highest level.</param>
    /// <param name="percent">Share of the experience for the next level.</param>
    /// <param name="before">Current level, if <paramref name="level"/> is a future one. A higher level is then green.</param>
    public static string Of(int level, int? last, int percent, int? before = null) =>
        $"Lv{(level > before ? $"<color=#00ff00>{level}</color>" : $"{level}")}/{last} ({percent}%)";
}
