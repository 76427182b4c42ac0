/*
 * Ties the pages of the salon together: it owns the salon and voice data, creates three page
 * controllers and maps six categories to their views. StartWindow builds the pages, loads their
 * data and only then adds the categories. From then on CreateContent gives the view for a
 * category, and OnStartContent refreshes it. Create and OnDestroy keep the count behind IsActive,
 * which Register makes available to FieldPlayerController.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Salon;
using Morvik.Voice;
using static StringTable.TableData;

namespace GELM;

/// <summary>Window of a hairdresser: pages for hair, face and colours, one for the voice, and the payment.</summary>
public sealed class SalonWindowManager : FrameWindowControllerWithCacheContentView
{
    /// <summary>
    /// The values serve as category ids. The first four are also cast to SalonUtil.SalonType and
    /// tested with &lt;= SkinColor, so their numbers must match that enum and they must stay in
    /// front of Voice.
    /// </summary>
    public enum CategoryType { HairType, HairColor, FaceType, SkinColor, Voice, Payment }

    /// <summary>
    /// A count instead of a flag: if two windows exist and one is destroyed, it drops from 2 to 1
    /// and IsActive stays true.
    /// </summary>
    static int m_activeCount;

    SalonMenuWindowController m_editController = null!;
    SalonPaymentWindowController m_payController = null!;
    VoiceSelectWindowController m_voiceController = null!;
    SalonDataObject m_salonData = null!;
    VoiceDataObject m_voiceData = null!;

    /// <summary>Whether all options are shown, which only development servers allow.</summary>
    public static bool IsDebug { get; set; }

    /// <summary>Whether a salon is open. Meanwhile, characters on the map get no new models.</summary>
    public static new bool IsActive => m_activeCount != 0;

    public event Action OnDelete = () => { };

    public override string frameTitle => StringTable.GetStringTable(HairSalonMenuUI1);

    /// <summary>
    /// Open the window only through this method. OnDestroy lowers the count in any case, and a
    /// count of -1 would also make IsActive true.
    /// </summary>
    public static SalonWindowManager Create(FrameWindowNavigation? navigation)
    {
        m_activeCount++;
        return Create<SalonWindowManager>(navigation);
    }

    [ModuleInitializer]
    internal static void Register() => FieldPlayerController.isSalonOpen = () => IsActive;

    /// <summary>
    /// The base handler runs only once ConfirmLeaving agrees, which may take until the player has
    /// answered a dialog.
    /// </summary>
    public override void OnClickBackButton() => StartTask(ConfirmLeaving(base.OnClickBackButton));

    /// <summary>Asks for confirmation if picked options have not been paid.</summary>
    public override IEnumerator ConfirmLeaving(Action onAgreement)
    {
        // Before StartWindow has set m_salonData it is null, which counts as nothing picked, so
        // the window closes without a question.
        var isMeant = m_salonData is not { IsChangeAny: true };
        if (!isMeant)
            yield return YesNoDialog.Create(isYes => isMeant = isYes, StringTable.GetStringTable(HairSalonMenuUI17));
        if (isMeant)
            onAgreement();
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => (CategoryType)info.id switch
    {
        <= CategoryType.SkinColor => m_editController.View,
        CategoryType.Voice => m_voiceController.View,
        CategoryType.Payment => m_payController.View,
        _ => null,
    };

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (CategoryType)info.id;
        // Draws only the visible preview, to save time.
        m_editController.View.viewer.enablePreview = page <= CategoryType.SkinColor;
        // The payment page can change nothing itself, so it is redrawn at each visit to show the
        // latest picks.
        m_payController.View.viewer.enablePreview = page == CategoryType.Payment;
        if (page <= CategoryType.SkinColor)
            m_editController.Change((SalonUtil.SalonType)page);
        else if (page == CategoryType.Voice)
            m_voiceController.InfoUpdate();
        else
            m_payController.InfoUpdate();
    }

    protected override IEnumerator StartWindow()
    {
        m_salonData = new(PlayerController.inst);
        m_voiceData = new();
        var area = frameWindow.viewArea.Object;
        m_editController = SalonMenuWindowController.Create(area, () => SelectCategoryById((int)CategoryType.Payment));
        m_voiceController = VoiceSelectWindowController.Create(area, m_voiceData);
        m_payController = SalonPaymentWindowController.Create(area, this);
        // The three views share one area, so they stay hidden until a category is chosen.
        foreach (var page in (FrameContentViewAbstract[])[m_editController.View, m_voiceController.View, m_payController.View])
            page.Object.Active = false;
        frameWindowNavigation.PushFrameWindow(this, false);
        yield return null;
        m_editController.Initialize(m_salonData);
        // The categories must wait for this, because OnStartContent calls InfoUpdate, which needs
        // the data that both Initialize methods load.
        yield return CommonUtilBase.WhileConnecting(Fetch());
        Add(CategoryType.HairType, HairSalonMenuUI4, SalonMenuContentView.resourcePath, "item-scissors");
        Add(CategoryType.HairColor, HairSalonMenuUI5, SalonMenuContentView.resourcePath, "item-dye");
        Add(CategoryType.FaceType, HairSalonMenuUI19, SalonMenuContentView.resourcePath, "menu-face");
        Add(CategoryType.SkinColor, HairSalonMenuUI20, SalonMenuContentView.resourcePath, "item-powder");
        Add(CategoryType.Voice, HairSalonMenuUI26, VoiceSelectContentView.resourcePath, "set-sound");
        Add(CategoryType.Payment, HairSalonMenuUI9, SalonPaymentContentView.resourcePath, "item-coin");
        SelectCategoryById((int)CategoryType.HairType);

        void Add(CategoryType page, StringTable.TableData name, string path, string icon) =>
            AddCategory((int)page, StringTable.GetStringTable(name), path, UiWindowNameEnum.HairSalonMenu).categoryView.SetIcon(icon);

        IEnumerator Fetch()
        {
            yield return m_voiceController.Initialize();
            yield return m_payController.Initialize(m_salonData, m_voiceData);
        }
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Handlers run before the count drops, so IsActive is still true for them.
        OnDelete();
        m_activeCount--;
    }
}
