using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Shows the gestures that the player may use, and leads to the bar on which they lie.</summary>
public sealed class EmotionMenuController : FrameWindowController
{
    const int EmotionCategoryId = 1, ShortcutCategoryId = int.MaxValue;

    public EmotionElement? selectData { get; private set; }

    public override string frameTitle => GetStringTable(EmotionMenuUI1);

    EmotionMenuContentView Page => (EmotionMenuContentView)currentCategoryInfo!.contentView!;

    [ModuleInitializer]
    internal static void Register() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.EMOTION, () => Create().Object);

    public static EmotionMenuController Create(FrameWindowNavigation? navi = null) => Create<EmotionMenuController>(navi);

    // Something new may have been bought a moment ago.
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
        // Who rides has no hand free, but can take a picture.
        Page.IsShowable = !PlayerController.inst.isMounted || element.emotion_no == GameConstants.emotionNo_Screenshot;
    }

    // Behind the window it could not be seen.
    IEnumerator Show(EmotionElement emotion)
    {
        Close();
        yield return Until.Gone(this);
        // The gesture before ends first, as a dance does not by itself.
        var player = PlayerController.inst;
        yield return new Until(() => player is { isEmotioning: false } or { isEmotionBreakUsable: true });
        player.BreakEmotion();
        yield return new Until(() => !player.isEmotioning);
        player.Show(emotion);
    }

    // The bar lies on the main screen, so the menu steps aside.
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
