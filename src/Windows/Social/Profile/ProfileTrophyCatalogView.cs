/*
 * Turns the server's trophy ranking into a list of trophies with title, rank, score and picture.
 * The catalog matches each reply entry with its row in the trophy table and lets a copy of the
 * template trophy fill itself from both. The row decides how the score is written and which
 * picture is loaded.
 */
using System.Globalization;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The trophies that a player has won.</summary>
public sealed class ProfileTrophyCatalogView : Component
{
    [Bound] Text _titleLabel = null!;
    /// <summary>
    /// Template of the list: it is only copied, and the data goes into the copies.
    /// </summary>
    [Bound] ProfileTrophyView _trophy = null!;

    public void UpdateContent(TrophyRankingResponsePacket trophyRankingResult)
    {
        _titleLabel.Value = GetStringTable(ProfileTrophyUI1);
        // Removes the copies of an earlier call, so that a new list replaces the old one instead
        // of extending it.
        _trophy.Object.Parent!.ClearCopies();
        foreach (var info in trophyRankingResult.trophyRankingInfos!)
        {
            // Skips entries without a table row and ranks beyond the limit: with a limitRank of
            // 10, rank 10 is shown and rank 11 is not.
            if (GlobalResources.instance.trophyRankingData.Find(info.id) is { } trophy && info.rank <= trophy.limitRank)
                _trophy.AddCopy().UpdateContent(info, trophy);
        }
    }
}

public sealed class ProfileTrophyView : Component
{
    [Bound] Text _titleText = null!, _rankingText = null!, _scoreText = null!;
    [Bound] ProfileTrophyImage _trophyImage = null!;

    public void UpdateContent(TrophyRankingResponsePacket.TrophyRankingInfo info, TrophyRankingElement element)
    {
        _titleText.Value = element.title;
        _rankingText.Value = GetStringTable(ProfileTrophyUI2, info.rank);
        _scoreText.Value = ScoreToString(info, element);
        // The rank is inserted into the image name, so one row can have a different picture for
        // each rank.
        _trophyImage.LoadImage(Format(element.imageName, info.rank));
    }

    public static string ScoreToString(TrophyRankingResponsePacket.TrophyRankingInfo info, TrophyRankingElement element)
    {
        // The cap keeps huge scores within the range of TimeSpan. A Sec score of 75 becomes 75,000
        // ms and reads 01:15; a Msec score of 75,430 reads 01:15.43.
        var time = TimeSpan.FromMilliseconds(Math.Min(info.score, int.MaxValue) * (element.scoreType == TrophyRankingElement.ScoreType.Sec ? 1000.0 : 1));
        // The order of the first two cases matters: if the custom wording is missing or malformed,
        // Format gives an empty text and the plain number is used instead.
        return element.scoreType switch
        {
            TrophyRankingElement.ScoreType.Score when element.customShowFormat.Length > 0
                && Format(StringTableGetValue(element.customShowFormat) ?? "", info.score) is { Length: > 0 } worded => worded,
            TrophyRankingElement.ScoreType.Score => $"{info.score}",
            TrophyRankingElement.ScoreType.Msec => $"{time.Minutes:00}:{time.Seconds:00}.{time.Milliseconds / 10:00}",
            TrophyRankingElement.ScoreType.Sec => $"{time.Minutes:00}:{time.Seconds:00}",
            TrophyRankingElement.ScoreType.CountBody => GetStringTable(ProfileTrophyUI3, info.score),
            _ => "",
        };
    }

    // Formats in the tables may contain mistakes, which must not break the page.
    static string Format(string format, long value)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, format, value);
        }
        catch (FormatException)
        {
            return "";
        }
    }
}

public sealed class ProfileTrophyImage : LoadingImageAbstract;
