/*
 * Shows the voice page on its own, as the single category of a window. It passes
 * enableVoiceDecide, so the page has the button that sets the picked voice at once. StartWindow
 * loads and fills the page before it selects the category and shows the window.
 */
using System.Collections;

namespace GELM;

/// <summary>Window for changing the character's voice without a visit to the salon.</summary>
public sealed class VoiceChangeWindowController : FrameWindowController
{
    VoiceSelectWindowController m_voiceController = null!;

    public override string frameTitle => StringTable.GetStringTable(StringTable.TableData.OptionSoundSettingUI16);

    public static VoiceChangeWindowController Create(FrameWindowNavigation navigation) => Create<VoiceChangeWindowController>(navigation);

    public override FrameContentViewAbstract CreateContent(CategoryInfo info) => m_voiceController.View;

    protected override IEnumerator StartWindow()
    {
        AddCategory(0, "", "", UiWindowNameEnum.HairSalonMenu);
        // CreateContent returns this controller's view, so it must exist before the category is
        // selected.
        m_voiceController = VoiceSelectWindowController.Create(frameWindow.viewArea.Object, new(), enableVoiceDecide: true);
        yield return CommonUtilBase.WhileConnecting(m_voiceController.Initialize());
        m_voiceController.InfoUpdate();
        SelectCategoryById(0);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
    }
}
