/*
 * Shows one place of the ranking, or a text if there is none. ScoreWindowController reuses these
 * bars between lists, so both ShowNobody and Show set every label, the crown's visibility and the
 * highlight, leaving nothing from the previous entry.
 */
using static StringTable;
using static StringTable.TableData;

/// <summary>An entry in the ranking of a score event.</summary>
public sealed class TotalPointRankingBoardBar : ButtonControlBase<TotalPointRankingBoardBar>
{
    /// <summary>
    /// Places 1 to 10 get a crown, but from the fourth on they share one picture.
    /// </summary>
    const int LastCrown = 4, LastWithCrown = 10;

    [field: Bound] public Text nameLabel { get; } = null!;
    [field: Bound] public Text rankLabel { get; } = null!;
    [field: Bound] public Text pointLabel { get; } = null!;
    [field: Bound] public Image crownImage { get; } = null!;

    /// <summary>ID of the character in this entry; 0 for nobody.</summary>
    public int characterNo { get; private set; }
    public bool myAccount { get; private set; }

    /// <summary>Shows the text for a ranking that is still empty.</summary>
    public void ShowNobody()
    {
        // The number 0 also keeps a click on this bar from opening a profile.
        characterNo = 0;
        myAccount = false;
        crownImage.Object.Active = false;
        nameLabel.Value = GetStringTable(CommonRunkingUI1);
        rankLabel.Value = "";
        pointLabel.Value = "";
        SelectBar.Select(Object, false);
    }

    public void Show(TotalPointRankingEventRanking place, bool isOwn)
    {
        characterNo = place.characterNo;
        myAccount = isOwn;
        // Names are chosen by players, so markup in them must appear as plain text.
        nameLabel.Value = Markup.Escape(place.characterName ?? "");
        rankLabel.Value = GetStringTable(TotalPointRankingEventRankingUI3, place.rankingRank);
        pointLabel.Value = $"{place.rankingPoint:#,0}";
        crownImage.Object.Active = place.rankingRank is >= 1 and <= LastWithCrown;
        // Place 2 uses PointRanking_02, while place 7 is capped at 4 and uses PointRanking_04.
        if (crownImage.Object.Active)
            crownImage.Sprite = Sprites.Get("TotalPointRanking", $"PointRanking_{Math.Min(place.rankingRank, LastCrown):00}");
        SelectBar.Select(Object, isOwn);
    }
}
