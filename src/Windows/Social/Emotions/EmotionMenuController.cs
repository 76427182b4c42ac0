using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of the gestures that the player can use. A tab opens the skill bar, on which gestures can be placed.</summary>
public sealed class EmotionMenuController : FrameWindowController
{
    const int EmotionCategoryId = 1, ShortcutCategoryId = int.MaxValue;

    public EmotionElement? selectData { get; private set; }

    public override string frameTitle => GetStringTable(EmotionMenuUI1);

    EmotionMenuContentView Page => (EmotionMenuContentView)currentCategoryInfo!.contentView!;

    [ModuleInitializer]
    internal static void Register() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.EMOTION, () => Create().Object);

    public static EmotionMenuController Create(FrameWindowNavigation? navi = null) => Create<EmotionMenuController>(navi);

    // Loads the gestures again, because the player may have bought one a moment ago.
    protected override IEnumerator StartWindow()
    {
        using (taskBlockGroup.Block())
            yield return CommonUtilBase.WhileConnecting(CommonApi.AccountEmotionListRequestPacket(GameSystem.inst.emoReleaseDatas.SetReleaseList));
        AddCategory(EmotionCategoryId, GetStringTable(EmotionDetailUI1), EmotionMenuContentView.resourcePath, UiWindowNameEnum.EmotionMenuExec)
            .categoryView.SetIcon("emo-wave");
        AddCategory(EditShortcuts, ShortcutCategoryId, GetStringTable(ShortcutChangeUI1)).categoryView.SetIcon("set-controls");
        SelectCategoryById(EmotionCategoryId);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var emotions = EmotionReleaseDatas.Usable();
        Page.onClickBar.Add(SelectEmotion);
        Page.onClickShow.Add(() => PlayerController.inst.StartTask(Show(selectData!)));
        Page.SetEmotionList(emotions);
        if (emotions.Length > 0)
            SelectEmotion(emotions[0]);
    }

    void SelectEmotion(EmotionElement element)
    {
        selectData = element;
        Page.SetSelect(element);
        Page.SetDetail(element);
        // Riders cannot perform gestures, but they can take a screenshot, which is in the same list.
        Page.IsShowable = !PlayerController.inst.isMounted || element.emotion_no == GameConstants.emotionNo_Screenshot;
    }

    // Performs the gesture on the map. The window closes first, because it would cover the character.
    IEnumerator Show(EmotionElement emotion)
    {
        Close();
        yield return Until.Gone(this);
        // Ends the current gesture first, because some gestures, such as dances, never end by themselves.
        var player = PlayerController.inst;
        yield return new Until(() => player is { isEmotioning: false } or { isEmotionBreakUsable: true });
        player.BreakEmotion();
        yield return new Until(() => !player.isEmotioning);
        player.Show(emotion);
    }

    // Hides the window while the player edits the bar, which is on the main screen.
    void EditShortcuts()
    {
        UIUtil.Visible(frameWindow, false);
        ShortcutEditControl.Create(() =>
        {
            if (this.Exists())
                UIUtil.Visible(frameWindow, true);
        }, ShortcutMode.Emotion);
    }
}
