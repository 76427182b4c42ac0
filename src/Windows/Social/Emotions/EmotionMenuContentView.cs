/*
 * Lists the gestures as bars in a scroll area and presents the chosen one with its name, its
 * description and the moving character. The page decides nothing about a press itself: it raises
 * onClickBar or onClickShow, and its owner answers by calling SetSelect and SetDetail and by
 * setting IsShowable. SetEmotionList has to come before SetSelect, which can only mark bars that
 * exist.
 */
using GELM.Preview;

namespace GELM;

/// <summary>The page with all gestures, and the player's character, which performs the chosen one.</summary>
public sealed class EmotionMenuContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/EmotionMenu/EmotionMenuContentView";

    [Bound] ScrollView _skillScroll = null!;
    [Bound] Text _titleLabel = null!, _descLabel = null!;
    [Bound] AvatarViewer _preview = null!;
    [Bound] Button _showButton = null!;
    readonly List<EmotionMenuBar> barInstanceList = [];

    public GameEvent<EmotionElement> onClickBar { get; } = new();
    public GameEvent onClickShow => _showButton.OnClick;

    public bool IsShowable
    {
        set => _showButton.Interactable = value;
    }

    /// <summary>
    /// Adds bars without removing earlier ones, so a second call on the same view would add to the
    /// list instead of replacing it.
    /// </summary>
    public void SetEmotionList(IEnumerable<EmotionElement> emoList)
    {
        foreach (var emotion in emoList)
        {
            var bar = EmotionMenuBar.Create(_skillScroll.Content!.Object);
            bar.SetElement(emotion);
            // The element was set just above, before any press can arrive, so it is not null here.
            bar.onClick.Add(clicked => onClickBar.Raise(clicked.element!));
            bar.button.GetOrAddComponent<PressedByFocus>().next = _showButton;
            barInstanceList.Add(bar);
        }
    }

    public void SetSelect(EmotionElement element)
    {
        // Goes through the bars that were not chosen too, because that removes the mark from the
        // previous one.
        foreach (var bar in barInstanceList)
            SelectBar.Select(bar, bar.element == element);
    }

    /// <summary>Shows the description of a gesture, and lets the character perform it.</summary>
    public void SetDetail(EmotionElement element)
    {
        _titleLabel.Value = element.emotion_name;
        _descLabel.Value = element.emotion_Description;
        _preview.StartEmotion(element.emotion_no);
    }
}

public sealed class EmotionMenuBar : ButtonControlBase<EmotionMenuBar>
{
    [Bound] SceneObject _iconRoot = null!;
    [Bound] Text _titleLabel = null!;

    /// <summary>
    /// Null until SetElement has run.
    /// </summary>
    public EmotionElement? element { get; private set; }

    public static EmotionMenuBar Create(SceneObject parent) => UIUtil.CreateUI<EmotionMenuBar>("GELM/EmotionMenu/EmotionMenuBar", parent);

    public void SetElement(EmotionElement emotion)
    {
        element = emotion;
        ItemIcon.Create(_iconRoot).SetEmotionIcon(emotion);
        _titleLabel.Value = emotion.emotion_name;
    }
}
