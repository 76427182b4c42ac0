/*
 * Checks that windows which are already open change their texts when another language is loaded.
 * Open creates windows that get their texts in different ways, and Texts collects what their
 * labels show. The test loads English, opens the windows, loads Japanese and compares them with
 * windows opened afresh.
 */
using System.Collections;
using static StringTable.TableData;

public sealed class LanguageChangeTests : WindowTest
{
    public LanguageChangeTests() => StringTable.ServeInterface();

    public override void Dispose()
    {
        // These hooks are static and would otherwise act on the windows of later tests.
        Templates.TextOf = null;
        Text.Renewed = null;
        base.Dispose();
    }

    [Fact]
    public void OpenWindowsUseNewLanguageAfterLanguageChange()
    {
        // Loads this window template before any texts have been loaded.
        Templates.Find("GELM/Dialog/OkDialogWithList");
        BuiltContent.LoadTexts(LanguageType.English);
        var windows = Open();
        // This window is inactive while the language changes and must still show the new texts
        // once it is active again.
        windows[0].Active = false;
        var english = Texts(windows);
        BuiltContent.LoadTexts(LanguageType.Japanese);
        windows[0].Active = true;
        var changed = Texts(windows);

        Assert.Equal(Texts(Open()), changed);
        // On a list this looks for a label whose whole text is "Close", not for a part of one.
        Assert.Contains("Close", english);
        Assert.DoesNotContain("Close", changed);
        Assert.DoesNotContain(" ", changed);
    }

    static SceneObject[] Open()
    {
        var window = LabelledWindow.Open();
        // The texts come from a key, a key with a number, a composition of several texts, and the
        // template alone. The labelled window adds a title and categories.
        SceneObject[] opened =
        [
            OkDialog.Create(null, StringTable.GetStringTable(TitleUI4), StringTable.GetStringTable(CharacterBarUI2, 3)).Object,
            YesNoDialog.Create(null, StringTable.SystemUI4, StringTable.Compose(() => $"{StringTable.SystemUI1}\n{StringTable.SystemUI5}")).Object,
            Templates.Create("GELM/Dialog/OkDialogWithList", Ui.canvas.Object)!,
            PauseFilter.Create(() => { }).Object,
        ];
        Settle();
        // The labels of the last window are read from its surrounding frame, where title and
        // categories are shown.
        return [.. opened, window.frameWindow.Object];
    }

    static List<string> Texts(SceneObject[] windows) => [.. windows.SelectMany(window => window.GetAllBelow<Text>()).Select(text => text.Value)];

    sealed class LabelledWindow : FrameWindowController
    {
        public override string frameTitle => StringTable.GetStringTable(TitleUI2);

        public static LabelledWindow Open() => Create<LabelledWindow>(null);

        /// <summary>
        /// As an iterator this runs only when its task is stepped, so Open has to let the windows
        /// settle before the texts are read.
        /// </summary>
        protected override IEnumerator StartWindow()
        {
            AddCategory(0, StringTable.GetStringTable(TitleUI1), "GELM/Common/DescTextContentView");
            AddCategory(1, StringTable.GetStringTable(TitleUI5), "GELM/Common/DescTextContentView");
            SelectCategoryByIndex(0);
            frameWindowNavigation.PushFrameWindow(this, false);
            yield break;
        }
    }
}
