namespace GELM.Quest;

/// <summary>Fills a row of the quest window.</summary>
public abstract class QuestCellViewControllerAbstract : Component
{
    const int SmallestSize = 18;

    QuestCellView? _contentView;

    public QuestCellView contentView => _contentView ??= Get<QuestCellView>()!;

    public abstract void UpdateContent();

    public abstract void OnSelectCell();

    protected override void OnCreate()
    {
        var view = contentView;
        foreach (var part in (Component?[])[view.favoriteButton, view.forceClearIcon, view.gainWaiNormalIcon, view.gainWaiPaidIcon, view.clearIcon,
            view.restTimeText, view.newIcon])
            Show(part, false);
        view.cellButton.OnClick.Add(OnSelectCell);
    }

    /// <summary>Half as high as the title, for what belongs to it, but never too small to read.</summary>
    protected string Small(string text) => $"<size={Math.Max((int)contentView.titleText.FontSize / 2, SmallestSize)}>{text}</size>";

    /// <summary>Marks what some of the quests below a row call for.</summary>
    protected void ShowMarks(IReadOnlyCollection<QuestInfo> quests, GroupKey group, bool showsForceClear)
    {
        Show(contentView.newIcon, quests.Any(quest => quest.isNew));
        Show(contentView.gainWaiNormalIcon, quests.Any(quest => quest.isWaitReport && !quest.isClear) && !META.CheckDirectClearGroup(group));
        Show(contentView.forceClearIcon, showsForceClear && quests.Any(quest => quest.canForceClearWithOrder));
    }

    /// <summary>A row may lack a part.</summary>
    protected static void Show(Component? part, bool isShown)
    {
        if (part.Exists())
            part.Object.Active = isShown;
    }
}
