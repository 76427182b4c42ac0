/// <summary>How far a thing or a pet has grown: "Lv3/10 (40%)".</summary>
static class LevelText
{
    /// <param name="level">The level that it has, or would have.</param>
    /// <param name="last">Where it ends.</param>
    /// <param name="percent">How much of the way to the next one lies behind it.</param>
    /// <param name="before">The level that it has now. A higher one is marked.</param>
    public static string Of(int level, int? last, int percent, int? before = null) =>
        $"Lv{(level > before ? $"<color=#00ff00>{level}</color>" : $"{level}")}/{last} ({percent}%)";
}
