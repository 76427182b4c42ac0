/*
 * Labels and highlights one category button of the main menu. On creation the button looks up the
 * caption for its bound kind in the string table; SetTexts can be called again to read it anew.
 * The highlight follows buttonSelected through an optional image, and the caption goes to an
 * optional text, so a button lacking either keeps working.
 */
using static StringTable.TableData;

/// <summary>Button that opens a category of the main menu, or switches between menu and chat.</summary>
public sealed class MainMenuCategoryButton : ButtonControlBase<MainMenuCategoryButton>
{
    public enum CategoryKind { Character, Community, Option, Remark, ChatType, FixedChat, ChangeToMenu, ChangeToChat }

    [Bound] CategoryKind _type;

    public CategoryKind type => _type;
    [field: Bound] public Image? selectImage { get; }
    [field: Bound] public Image buttonImage { get; } = null!;
    [field: Bound] public Text? nameText { get; }

    public bool buttonSelected
    {
        get;
        set
        {
            field = value;
            selectImage?.Object.Active = value;
        }
    }

    /// <summary>
    /// ChatType and ChangeToChat share one caption. A kind without a case gives an empty caption
    /// instead of an exception.
    /// </summary>
    public static string GetButtonName(CategoryKind type) => type switch
    {
        CategoryKind.Character => StringTable.GetStringTable(RenewalMainUI31),
        CategoryKind.Community => StringTable.GetStringTable(RenewalMainUI32),
        CategoryKind.Option => StringTable.GetStringTable(RenewalMainUI33),
        CategoryKind.Remark => StringTable.GetStringTable(RenewalMainUI34),
        CategoryKind.ChatType or CategoryKind.ChangeToChat => StringTable.GetStringTable(RenewalMainUI35),
        CategoryKind.FixedChat => StringTable.GetStringTable(RenewalMainUI36),
        CategoryKind.ChangeToMenu => StringTable.GetStringTable(RenewalMainUI37),
        _ => "",
    };

    public void SetTexts() => nameText?.Value = GetButtonName(_type);

    protected override void OnCreate()
    {
        base.OnCreate();
        SetTexts();
    }
}
