using System.Collections;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// The window of a player's profile, with the player's appearance and functions such as friend requests. Most interactions between players
/// start here.
/// </summary>
public sealed partial class ProfileWindowController : FrameWindowController
{
    /// <summary>Whether the profile has a button that opens the player's guild.</summary>
    public bool ShowGuildInfo { get; set; } = true;

    public int playerNo { get; private set; }
    public List<CategoryType> categoryTypes { get; } = [];
    public CategoryType firstSelectCategory { get; private set; }

    /// <summary>Profile of the player; null until it has been loaded.</summary>
    public GetCharacterProfileRespons? characterProfileRespons { get; private set; }

    /// <summary>Line of the chat from which the profile was opened; null if it was opened elsewhere.</summary>
    public string? spokenLine { get; set; }

    /// <summary>Whether the character has been deleted. Its entries in costume contests may still exist.</summary>
    public bool isGone => characterProfileRespons is { info.character_name: null or "" };

    public bool isMyProfile => playerNo != 0 && playerNo == PlayerController.inst.playerNo;

    public override string frameTitle => StringTable.GetStringTable(ProfileUI1);

    /// <param name="playerNo">ID of the character.</param>
    /// <param name="firstSelectCategory">Page that is shown first. On their own profile, players always see the status first.</param>
    /// <param name="showCategories">Pages that may be shown; null for the usual ones.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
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

    /// <summary>Opens a profile that is already loaded.</summary>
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
