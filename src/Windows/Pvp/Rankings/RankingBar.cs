using System.Collections;
using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

/// <summary>A row of a ranking, with a character or a guild.</summary>
public sealed class RankingBar : Component
{
    const int Medals = 3;

    [Bound] Image _medal = null!;
    [Bound] ProfileIcon _profileIcon = null!;

    /// <summary>Sign in place of a picture, for characters and guilds without one.</summary>
    [Bound] Image _pictureSign = null!;
    [Bound] SceneObject _pointLine = null!;
    [Bound] Image _pointIcon = null!;
    [Bound] Text _pointText2 = null!;
    TaskHandle? _picture;

    [field: Bound] public Button button { get; } = null!;
    [field: Bound] public Text rankText { get; } = null!;
    [field: Bound] public Text nameText { get; } = null!;
    [field: Bound] public Text descText { get; } = null!;
    [field: Bound] public Text levelText { get; } = null!;
    [field: Bound] public Text jobText { get; } = null!;
    [field: Bound] public Image rankIcon { get; } = null!;
    [field: Bound] public Text pointText { get; } = null!;

    /// <summary>Shows a rank and the character or guild that holds it. Level and job are hidden if they are not given.</summary>
    public void SetInfo(int ranking, string name, int level = 0, string job = "")
    {
        var hasMedal = ranking is >= 1 and <= Medals;
        _medal.Object.Active = hasMedal;
        if (hasMedal)
            SpritePackManager.instance.GetSprite(_medal, SpritePackManager.AtlasType.AvatarRanking, $"avatar_ranking_rank_icon_{ranking}");
        rankText.Value = ranking < 1 ? GetStringTable(PvRunkingUI18) : $"{ranking}";
        nameText.Value = Markup.Escape(name);
        levelText.Object.Active = level > 0;
        levelText.Value = GetStringTable(CharacterBarUI1, level);
        jobText.Object.Active = job.Length > 0;
        jobText.Value = job;
        rankIcon.Object.Active = false;
        descText.Object.Active = false;
        _pointLine.Active = false;
    }

    /// <summary>Adds a second line below the points.</summary>
    public void SetSecondPoints(string text, bool hasIcon)
    {
        _pointLine.Active = true;
        _pointIcon.Object.Active = hasIcon;
        _pointText2.Value = text;
    }

    public void SetPoints(long score) => pointText.Value = GetStringTable(PvRunkingUI16, score.Decoration(isDigit: true, isShrink: false, isColor: false));

    /// <summary>Loads the picture of a character or guild. A row that is reused for another one stops loading the former picture.</summary>
    public void SetPicture(int id, bool isGuild) => RestartTask(ref _picture, Load(id, isGuild, folder: null));

    /// <summary>Loads name, level, job and picture for a row of which only the ID is known.</summary>
    public void ShowWho(GELM.TotalRankingData data, GELM.TotalRankingInfo place) => RestartTask(ref _picture, LoadWho(data, place));

    IEnumerator LoadWho(GELM.TotalRankingData data, GELM.TotalRankingInfo place)
    {
        _profileIcon.SetProfileIconDefault();
        GELM.TotalRankingData.RankingUserInfo? who = null;
        yield return data.GetRankingUserInfo(found => who = found, place.id);
        if (who is null)
            yield break;
        SetInfo(place.rank, who.name, who.level, GlobalResources.instance.jobData.GetShortName(who.job_no));
        yield return Load(who.id, data.isGuildMode, who.folder);
    }

    IEnumerator Load(int id, bool isGuild, string? folder)
    {
        _profileIcon.SetProfileIconDefault();
        _pictureSign.Sprite = Sprites.Get("icons", isGuild ? "guild-emblem" : "menu-profile");
        if (id <= 0)
            yield break;
        if (isGuild)
            yield return _profileIcon.LoadGuildIconImage(id);
        else if (folder is not null)
            yield return _profileIcon.LoadPlayerIconImage(folder, isForce: false, id);
        else
            yield return _profileIcon.LoadPlayerIconImage(id, isForce: false);
    }
}
