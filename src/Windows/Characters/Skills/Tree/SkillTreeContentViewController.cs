using System.Collections;
using static SkillTreeCorrelationDiagram;
using static StringTable;
using static StringTable.TableData;

/// <summary>Draws a tree of skills and lets the player choose among them.</summary>
public sealed partial class SkillTreeContentViewController : FrameContentViewControllerAbstract
{
    static readonly Vector2 spacing = new(40, 20);

    readonly Dictionary<Key, SkillTreeNode> nodeDic = [];
    SkillTreeContentView view = null!;
    SkillTreeDescriptionViewController descriptionVC = null!;
    SkillTreeData data = null!;
    Key? selectNodeKey;

    public bool hasPlan => !data.isPreviewMode && Plan.GetRegistInfoCount() > 0;

    SkillTreeRegistData Plan => data.registData;
    bool IsBulk => view.bulkLevelUpToggle.IsOn;

    protected override void OnCreate()
    {
        base.OnCreate();
        view = Get<SkillTreeContentView>()!;
        descriptionVC = view.descriptionView.GetOrAddComponent<SkillTreeDescriptionViewController>();
        view.lineCanvas.spacing = spacing.X;
        view.nodeCanvas.SetSpacing(spacing);
        view.descriptionCloseButton.OnClick.Add(CloseDescription);
        view.bulkLevelUpToggle.IsOn = true;
        view.bulkLevelUpToggle.OnValueChanged.Add(_ => ReSelect());
        view.submitButton.OnClick.Add(() => Run(OnSubmitButtonTask));
        view.popupDisplayToggleText.Value = GetStringTable(SkillDetailUI46);
        view.bulkLevelUpToggleText.Value = GetStringTable(SkillDetailUI37);
        view.submitButtonText.Value = GetStringTable(EnterUI1);
    }

    public void SetData(SkillTreeData data)
    {
        this.data = data;
        view.footerArea.Active = !data.isPreviewMode;
        StartTask(BuildTask());
    }

    /// <summary>Nodes have their places only a frame after they were made.</summary>
    IEnumerator BuildTask()
    {
        UIUtil.Visible(view.baseObj, false);
        nodeDic.Clear();
        view.nodeCanvas.Clear();
        foreach (var (category, layers) in new SkillTreeLayout(data).layoutDic)
        {
            for (var layer = 0; layer < layers.Count; layer++)
            {
                foreach (var place in layers[layer])
                {
                    if (place == SkillTreeLayout.spacerIndex)
                        view.nodeCanvas.CreateSpacer(category, layer);
                    else
                        nodeDic[new(category, layer, place)] = view.nodeCanvas.CreateNode(category, layer);
                }
            }
        }
        Show();
        yield return null;
        DrawNodeLine();
        UIUtil.Visible(view.baseObj, true);
    }

    /// <summary>Shows the plan as it is now.</summary>
    void Refresh()
    {
        Show();
        DrawNodeLine();
        ReSelect();
    }

    void Show()
    {
        view.jobExpText.Value = Compose(() => $"{GetStringTable(SkillDetailUI25)} {Plan.GetCurrentJobExp():#,0}");
        view.skillPointText.Value = Compose(() => $"{GetStringTable(SkillDetailUI27)} {Plan.GetCurrentSkillPoint():#,0}"
            + (Plan.GetTotalSkillPoint() >= 1 ? $"/{Plan.GetTotalSkillPoint():#,0}" : ""));
        UIUtil.Valid(view.submitButton, hasPlan);
        foreach (var (key, node) in nodeDic)
        {
            var contents = data[key];
            node.SetData(() => OnSkillNode(key), contents.nodeViewElement, !data.isPreviewMode && contents.state == SkillTreeNodeContents.State.Learn);
        }
    }

    void DrawNodeLine()
    {
        view.lineCanvas.Clear();
        foreach (var (key, node) in nodeDic)
        {
            foreach (var before in data.diagram.GetTransition(key)?.prevList ?? [])
            {
                if (nodeDic.TryGetValue(before, out var from))
                    view.lineCanvas.DrawLine(Place(from.outputPort), Place(node.inputPort), data[key].state != SkillTreeNodeContents.State.Learn);
            }
        }
    }

    Vector2 Place(LayoutRect port) => UIUtil.GetConvertedLocalPosition(port, view.lineCanvas.Object.Rect);

    void ReSelect()
    {
        if (selectNodeKey is { } key && nodeDic.TryGetValue(key, out var node))
            node.Select();
    }

    void OnSkillNode(Key key)
    {
        selectNodeKey = key;
        var contents = data[key];
        var skill = contents.nodeViewElement;
        descriptionVC.SetSkillItemElement(skill, data.IsLearned(skill), data.GetRefreshSkillData(skill));
        descriptionVC.SetButtonVisible(contents.canLevelChange);
        if (contents.canLevelChange)
            SetupButtons(contents);
        SwitchDescription(true);
    }

    void CloseDescription()
    {
        selectNodeKey = null;
        SwitchDescription(false);
        view.nodeCanvas.UnsetSelection();
    }

    /// <summary>The description takes its room from the tree; whoever sees its right end goes on seeing that.</summary>
    void SwitchDescription(bool isOn)
    {
        if (descriptionVC.isOpen == isOn)
            return;
        var position = view.scrollView.HorizontalNormalizedPosition;
        descriptionVC.isOpen = isOn;
        if (view.scrollView.HorizontalBar is { Object.Active: true } && position >= 0.98f)
            this.DoEndOfFrame(() => view.scrollView.HorizontalNormalizedPosition = position);
    }
}
