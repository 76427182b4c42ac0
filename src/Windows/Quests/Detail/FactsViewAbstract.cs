using SystemExtension.GameNumber;

namespace GELM.Quest;

/// <summary>
/// Base class of pages that describe something, such as a quest, in blocks of lines, with the rewards as cells with pictures.
/// </summary>
public abstract class FactsViewAbstract : Component
{
    [Bound] QuestDetailCell _detailCell = null!, _rewardCell = null!;
    [Bound] SceneObject _line = null!, _rewardArea = null!, _rewardContent = null!;

    /// <summary>One reward. For an item, a button opens its description.</summary>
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

    /// <summary>Fills a block with lines, some of which have a button for details. Without lines the block is hidden.</summary>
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

    /// <summary>Shows the rewards. Without any, their block is hidden.</summary>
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

    /// <summary>Sets a text, and hides it if it is empty, so that it takes no space.</summary>
    protected static void Show(Text label, string text)
    {
        label.Value = text;
        label.Object.Active = text.Length > 0;
    }
}
