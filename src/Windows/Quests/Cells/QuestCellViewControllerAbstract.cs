namespace GELM.Quest;

/// <summary>Base class of the classes that fill the rows of the quest window.</summary>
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

    /// <summary>Text for secondary information, half as high as the title, but never too small to read.</summary>
    protected string Small(string text) => $"<size={Math.Max((int)contentView.titleText.FontSize / 2, SmallestSize)}>{text}</size>";

    /// <summary>Shows the marks of a row, for example if any of its quests is new.</summary>
    protected void ShowMarks(IReadOnlyCollection<QuestInfo> quests, GroupKey group, bool showsForceClear)
    {
        Show(contentView.newIcon, quests.Any(quest => quest.isNew));
        Show(contentView.gainWaiNormalIcon, quests.Any(quest => quest.isWaitReport && !quest.isClear) && !META.CheckDirectClearGroup(group));
        Show(contentView.forceClearIcon, showsForceClear && quests.Any(quest => quest.canForceClearWithOrder));
    }

    /// <summary>Shows or hides a part of the row, which may be missing in some layouts.</summary>
    protected static void Show(Component? part, bool isShown)
    {
        if (part.Exists())
            part.Object.Active = isShown;
    }
}
