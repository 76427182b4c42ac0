using GELM.Quest;
using static GuidelineManager;

namespace GELM.GuideLine;

/// <summary>Lets the player choose the chapter that the guide follows.</summary>
public sealed class GuideLineContentViewController : QuestListViewControllerAbstract<GuideLineGroup, GuideLineCellViewController>
{
    GuideLineDetailView _detailView = null!;

    /// <summary>Chapter whose description is shown. The guide may follow another one.</summary>
    public GuideLineGroup? curretSelectGroup { get; private set; }

    protected override StringTable.TableData title => StringTable.TableData.IntegrateGuideLineLabel1;

    static GuidelineManager guideLineManager => GameSystem.inst.guideLineManager;

    /// <summary>Chapter that the guide really follows: the chosen one, or the one in which it continues afterwards.</summary>
    GuideLineGroup? leadingGroup =>
        rows.Find(group => group.processingGuideLine is { } step && step == guideLineManager.processingGuideLine) ?? guideLineManager.activeGroup;

    public void UpdateContent(GuideLineDetailView detailView)
    {
        _detailView = detailView;
        SetRows(guideLineManager.groupList);
        OnSelectCell(rows.Find(group => group.groupdId == curretSelectGroup?.groupdId) ?? leadingGroup);
        if (rows.FindIndex(group => group == guideLineManager.activeGroup) is > 0 and var index)
            ScrollTo(index);
    }

    public void OnSelectCell(GuideLineGroup? guideLineGroup)
    {
        if (guideLineGroup is null)
            return;
        curretSelectGroup = guideLineGroup;
        RefreshContent();
    }

    public void OnChangeGuideLine(GuideLineGroup guideLineGroup)
    {
        guideLineManager.ChangeActiveGroup(guideLineGroup.groupdId);
        RefreshContent();
    }

    protected override void Fill(GuideLineCellViewController cell, GuideLineGroup row, int index)
    {
        cell.contentView.cellButton.GetOrAddComponent<PressedByFocus>();
        cell.onSelectCell = OnSelectCell;
        cell.UpdateContent(row);
    }

    // Auto-play continues behind the window, so the next step may change while the page is visible.
    protected override void OnCreate()
    {
        base.OnCreate();
        Follow(guideLineManager.onMissionUpdate, _ =>
        {
            if (curretSelectGroup is not null && Object.ActiveInHierarchy)
                RefreshContent();
        });
    }

    void RefreshContent()
    {
        // Chapters are created again when the player follows another quest or chapter, so the shown one is found again by its ID.
        curretSelectGroup = rows.Find(group => group.groupdId == curretSelectGroup!.groupdId) ?? curretSelectGroup!;
        curretSelectGroup.isNew = false;
        SetSelectImage(rows.FindIndex(group => group == curretSelectGroup));
        _detailView.UpdateContent(curretSelectGroup, OnChangeGuideLine);
        LeadTo(_detailView.changeButton);
    }
}
