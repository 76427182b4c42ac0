using SystemExtension.GameNumber;

namespace GELM.Quest;

/// <summary>Tells all about something in blocks of lines, and what it brings in cells with pictures.</summary>
public abstract class FactsViewAbstract : Component
{
    [Bound] QuestDetailCell _detailCell = null!, _rewardCell = null!;
    [Bound] SceneObject _line = null!, _rewardArea = null!, _rewardContent = null!;

    /// <summary>One thing that the player gets. An item leads to all about it.</summary>
    protected readonly record struct Reward(string text, Action<ItemIcon> showIcon, Action? onDetail = null)
    {
        public static Reward Item(string text, ItemElement item, Action onDetail) => new(text, icon => icon.SetItemInfo(item), onDetail);
        public static Reward Money(string amount) => new(amount.TrimEnd().MoneyPrefixed(), Picture("item-coin"));
        public static Reward Exp(string amount) => new(amount.TrimEnd().ExpPrefixed(), Picture("cond-buff-up"));
        public static Reward Jexp(string amount) => new(amount.TrimEnd().JexpPrefixed(), Picture("menu-skills"));
        public static Reward Gems(int count) => new(count.FreeGemCountText().FreeGemPrefixed(), icon => icon.SetMagicStone());
        public static Reward Tickets(int count) => new(count.TicketCountText().TicketPrefixed(), icon => icon.SetGachaTicket());

        public static Action<ItemIcon> Picture(string name) => icon => icon.SetIcon(Sprites.Atlas("icons"), name);
    }

    protected bool hasRewards => _rewardArea.Active;

    protected override void OnCreate()
    {
        _detailCell.Object.Active = false;
        _rewardCell.Object.Active = false;
        _line.Active = false;
    }

    /// <summary>Writes the lines of a block anew; a line can lead somewhere. Without lines there is no block.</summary>
    protected void Fill(SceneObject area, SceneObject parent, IEnumerable<(string text, Action? onDetail)> rows)
    {
        parent.ClearCopies();
        var isFirst = true;
        foreach (var (text, onDetail) in rows)
        {
            if (!isFirst)
                _line.AddCopy(parent);
            _detailCell.AddCopy(parent).Show(text, onDetail);
            isFirst = false;
        }
        area.Active = !isFirst;
    }

    /// <summary>Shows the rewards anew. Without any there is no block.</summary>
    protected void Fill(IEnumerable<Reward> rewards)
    {
        _rewardContent.ClearCopies();
        _rewardArea.Active = false;
        foreach (var reward in rewards)
        {
            _rewardCell.AddCopy(_rewardContent).Show(reward.text, reward.onDetail, reward.showIcon);
            _rewardArea.Active = true;
        }
    }

    /// <summary>An empty text takes no room.</summary>
    protected static void Show(Text label, string text)
    {
        label.Value = text;
        label.Object.Active = text.Length > 0;
    }
}
