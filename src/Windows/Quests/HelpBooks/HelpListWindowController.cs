using System.Collections;
using System.Runtime.CompilerServices;
using static HelpBookManager;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists the help pages for everything that the player has already reached.</summary>
public sealed class HelpListWindowController : FrameWindowController
{
    public override string frameTitle => StringTable.GetStringTable(HelpBookMenuUI1);

    public static HelpListWindowController Create(FrameWindowNavigation? navi = null) => Create<HelpListWindowController>(navi);

    protected override IEnumerator StartWindow()
    {
        ShowPage(HelpListContentView.path, UiWindowNameEnum.HelpBookExec);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (HelpListContentView)info.contentView!;
        page.infomationText.Value = StringTable.GetStringTable(HelpBookMenuUI4);
        var known = inst!.HelpFlagDict;
        foreach (var book in GlobalResources.instance.helpBookData.values.Where(book => book.released || known.ContainsKey(book.helpNo))
            .OrderByDescending(book => book.sortPriority))
            page.AddCell(cell => Read(cell, book), book.helpItemName, known.GetValueOrDefault(book.helpNo) != ReleaseState.RELEASE);
    }

    static void Read(HelpBookCell cell, HelpBookElement book)
    {
        cell.newLabelImage.Object.Active = false;
        inst!.Read(book);
    }

    [ModuleInitializer]
    internal static void Register()
    {
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.HELP_BOOK, () => Create().Object);
        ApplyMessage.Windows.Add(ApplyMessage.TYPE.HELP, () => GameSystem.inst.nowWindowManager = Create().Object);
    }
}
