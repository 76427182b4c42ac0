using System.Collections;
using static StringTable;
using static StringTable.TableData;

/// <summary>The window with all former names of a character.</summary>
public sealed class NameHistoryWindowController : FrameWindowController
{
    public int PlayerNo { get; private set; }

    public override string frameTitle => GetStringTable(CharaNameChangeUI19);

    public static NameHistoryWindowController Create(int playerNo, FrameWindowNavigation navi)
    {
        var window = Create<NameHistoryWindowController>(navi);
        window.PlayerNo = playerNo;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        AddCategory(0, frameTitle, "ui/NameChangeHistory/NameHistoryContent");
        SelectCategoryById(0);
        ChangeNameGetHistoryResponse? history = null;
        yield return CommonUtilBase.WhileConnecting(Morvik.ServerAPI.ChangeNameGetHistory(reply => history = reply, PlayerNo));
        if (history is not null)
            ((NameHistoryContentView)currentCategoryInfo!.contentView!).SetContent(history.name_histroy ?? []);
    }
}

public sealed class NameHistoryContentView : FrameContentViewAbstract
{
    [Bound] Text m_BaseNameText = null!;
    [Bound] LayoutRect m_contentTransform = null!;

    /// <summary>Lists all names in their order, beginning with the first one.</summary>
    public void SetContent(ChangeNameGetHistoryResponse.NameHistory[] names)
    {
        names = [.. names.OrderBy(name => name.timestamp)];
        m_BaseNameText.Value = names is [var first, ..] ? GetStringTable(CharaNameChangeUI24, Markup.Escape(first.old_name ?? "")) : GetStringTable(CharaNameChangeUI20);
        foreach (var name in names)
            NameHistoryBar.Create(m_contentTransform.Object, Morvik.DateUtil.DateTextFromSeconds(name.timestamp),
                GetStringTable(CharaNameChangeUI22, Markup.Escape(name.new_name ?? "")));
    }
}

public sealed class NameHistoryBar : Component
{
    [Bound] Text m_DateText = null!, m_NameText = null!;

    public static NameHistoryBar Create(SceneObject parent, string date, string name)
    {
        var bar = UIUtil.CreateUI<NameHistoryBar>("ui/NameChangeHistory/NameHistoryBar", parent);
        bar.m_DateText.Value = date;
        bar.m_NameText.Value = name;
        return bar;
    }
}
