public sealed partial class LeagueUtil
{
    /// <summary>
    /// The order matters, as GetRankText compares the values. It also cuts its text from the
    /// member's name, so Rank_SS gives "SS" and renaming a member changes texts and sprite names.
    /// </summary>
    public enum LeagueRank
    {
        Rank_None,
        Rank_E,
        Rank_D,
        Rank_C,
        Rank_B,
        Rank_A,
        Rank_S,
        Rank_SS,
        Rank_SSS,
    }

    /// <summary>Whatever is no rank counts as the lowest one.</summary>
    public static string GetRankText(LeagueRank rank) =>
        rank is > LeagueRank.Rank_E and <= LeagueRank.Rank_SSS ? $"{rank}"["Rank_".Length..] : "E";

    /// <summary>
    /// Rank_None and Rank_E both load pvp_e, while Rank_SSS loads pvp_sss.
    /// </summary>
    public static void SetRankSprite(Image image, LeagueRank rank) =>
        SpritePackManager.instance.GetSprite(image, SpritePackManager.AtlasType.PvP, $"pvp_{GetRankText(rank).ToLowerInvariant()}");
}
