using System.Collections;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows one player: who he is, how he looks, and what can be done with him. It is the way to nearly everything between players.</summary>
public sealed partial class ProfileWindowController : FrameWindowController
{
    /// <summary>Whether the way to the player's guild is offered.</summary>
    public bool ShowGuildInfo { get; set; } = true;

    public int playerNo { get; private set; }
    public List<CategoryType> categoryTypes { get; } = [];
    public CategoryType firstSelectCategory { get; private set; }

    /// <summary>Who the player is. None before the server has told it.</summary>
    public GetCharacterProfileRespons? characterProfileRespons { get; private set; }

    /// <summary>The line of the chat that led here, if one did.</summary>
    public string? spokenLine { get; set; }

    /// <summary>Whether the player has left for good. What he took part in may still be there.</summary>
    public bool isGone => characterProfileRespons is { info.character_name: null or "" };

    public bool isMyProfile => playerNo != 0 && playerNo == PlayerController.inst.playerNo;

    public override string frameTitle => StringTable.GetStringTable(ProfileUI1);

    /// <param name="playerNo">The number of the character.</param>
    /// <param name="firstSelectCategory">The page that is seen first; of oneself it is always the status.</param>
    /// <param name="showCategories">The pages that there may be, if not all.</param>
    /// <param name="navi">The windows on which it opens.</param>
    public static ProfileWindowController Create(int playerNo, CategoryType firstSelectCategory = CategoryType.Profile,
        IReadOnlyList<CategoryType>? showCategories = null, FrameWindowNavigation? navi = null)
    {
        var window = Create<ProfileWindowController>(navi);
        window.playerNo = playerNo;
        window.categoryTypes.AddRange(showCategories is { Count: > 0 } ? showCategories : UsualCategories);
        window.firstSelectCategory = window.isMyProfile ? CategoryType.Status
            : window.categoryTypes.Contains(firstSelectCategory) ? firstSelectCategory : window.categoryTypes[0];
        return window;
    }

    /// <summary>Shows a player whose profile is there already.</summary>
    public static ProfileWindowController Create(GetCharacterProfileRespons profile, CategoryType firstSelectCategory = CategoryType.Profile,
        IReadOnlyList<CategoryType>? showCategories = null, FrameWindowNavigation? navi = null)
    {
        var window = Create(profile.info.character_no, firstSelectCategory, showCategories, navi);
        window.characterProfileRespons = profile;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        if (characterProfileRespons is null)
            yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharacterProfileStart(reply => characterProfileRespons = reply, playerNo));
        if (characterProfileRespons is null || isGone && contestNo is null)
        {
            yield return OkDialog.Create(null, frameTitle, characterProfileRespons is null ? StringTable.SystemUI1 : StringTable.GetStringTable(ProfileUI6));
            Close();
            yield break;
        }
        if (isGone)
            categoryTypes.RemoveAll(type => type != CategoryType.AvatarContestEntry);
        categoryTypes.ForEach(AddPageOf);
        SelectCategory(FindCategoryInfoById((int)firstSelectCategory) ?? categoryInfoList.FirstOrDefault());
        yield return AskForEntry();
    }

    void AddPageOf(CategoryType type)
    {
        if (pages.TryGetValue(type, out var page) && page.IsShown(this))
            AddCategory((int)type, StringTable.GetStringTable(page.Label), "", page.Help).categoryView.SetIcon(page.Icon);
    }
}
