/*
 * Drives the page on which hair, face and colours are picked. Create builds the view, Initialize
 * connects it to the salon data and starts the preview, and Change then fills the list for one
 * kind, so they have to be called in this order. The list asks ShowStyle or ShowColor to fill each
 * row, and a chosen row leads to OnClick, which stores the pick, updates the preview and shows the
 * new sum. Picks of other kinds stay in the salon data when the kind changes.
 */
using SystemExtension.GameNumber;
using Morvik.Salon;
using static Morvik.Util.SalonUtil;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists the options of one kind, such as hairstyles, and previews the picked ones together.</summary>
public sealed partial class SalonMenuWindowController : FrameContentViewControllerAbstract
{
    const int MostCells = 15;

    /// <summary>Angle in degrees by which the character turns to each side, and speed of turning.</summary>
    const float Turn = 55, TurnSpeed = 0.45f;

    SalonDataObject m_salonData = null!;
    SalonMenuContentView m_view = null!;
    SalonType m_currentType;

    /// <summary>
    /// Row of the option that the player has picked, and row of the one that the character has now; -1 if that option is not offered.
    /// </summary>
    int m_selectedIndex, m_currentIndex;
    /// <summary>
    /// Angle of the automatic swing at the last update, needed to turn the model only by the
    /// difference.
    /// </summary>
    float _turn;
    double _begin;

    public SalonMenuContentView View => m_view;

    List<IHairSatonTypeElement> Options => m_salonData.GetSalonItemList(m_currentType);

    /// <param name="pay">Opens the page for payment.</param>
    public static SalonMenuWindowController Create(SceneObject viewArea, Action pay)
    {
        var view = UIUtil.CreateUI<SalonMenuContentView>(SalonMenuContentView.resourcePath, viewArea);
        var page = view.Object.Add<SalonMenuWindowController>();
        page.m_view = view;
        view.payButton.OnClick.Add(pay);
        return page;
    }

    public void Initialize(SalonDataObject salonData)
    {
        m_salonData = salonData;
        m_view.resetButtonText.Value = StringTable.GetStringTable(HairSalonMenuUI15);
        m_view.resetButton.OnClick.Add(CreateAvatarResetDialog);
        // Without headgear on the character there is nothing to show or hide.
        m_view.headEnableButton.Interactable = salonData.EquippedHeadArmor;
        m_view.headEnableButton.OnClick.Add(() =>
        {
            salonData.DisplayHeadArmor = !salonData.DisplayHeadArmor;
            ShowHeadButton();
            m_view.viewer.PreviewUpdate(salonData.EditAvatar);
        });
        ShowHeadButton();
        // Finds the options and the character's present ones; until then the lists are empty and
        // Change would show no rows.
        salonData.Initialize();
        m_view.viewer.PreviewStart(salonData.EditAvatar);
        _begin = Clock.Now;
    }

    public void Change(SalonType type)
    {
        // Has to come before the kind changes, because a running TakePictures reads m_currentType
        // for each option and would mix both kinds.
        StopPictures();
        m_currentType = type;
        var slot = m_salonData.GetEditSalonData[(int)type];
        var isColor = type is SalonType.HairColor or SalonType.SkinColor;
        // Rows are found by ID. With options 3, 7 and 9, a character who has 7 and picked 9 gets
        // current row 1 and selected row 2.
        m_currentIndex = Options.FindIndex(option => option.ID == slot.OriginalID);
        m_selectedIndex = Options.FindIndex(option => option.ID == slot.Element?.ID);
        var list = m_view.smartScrollController;
        // The handler of the previous kind has to go, because it would look for its own type of
        // cell in rows made from the other template.
        list.onLoadCellEvent.Clear();
        list.onLoadCellEvent.Add(isColor ? ShowColor : ShowStyle);
        list.ChangeTemplate(isColor ? m_view.colorCell : m_view.textCell);
        list.contentCount = Options.Count;
        // Rows beyond the limit reuse cells: 40 options get 15 cells, 6 options get 6.
        list.cellViewCount = Math.Min(Options.Count, MostCells);
        ShowSum();
        if (!isColor)
            StartTask(TakePictures());
    }

    public void OnClick(int index)
    {
        m_selectedIndex = index;
        m_salonData.Change(m_currentType, index);
        m_view.viewer.PreviewUpdate(m_salonData.EditAvatar);
        ShowSum();
    }

    public void CreateAvatarResetDialog()
    {
        if (!m_salonData.IsChangeAny)
            return;
        YesNoDialog.Create(isYes =>
        {
            if (!isYes)
                return;
            m_salonData.Restore();
            m_view.viewer.PreviewUpdate(m_salonData.EditAvatar);
            // Filling the same kind again moves the selection back to the original row. It also
            // takes new pictures, since the old ones show the discarded picks of other kinds.
            Change(m_currentType);
        }, StringTable.GetStringTable(HairSalonMenuUI16));
    }

    // The model turns slowly, so that the hair is seen from all sides. Turning it by hand adds to that.
    protected override void OnUpdate()
    {
        // The sine keeps the angle between -55 and 55 degrees, starting at 0. A full swing takes
        // 2π / 0.45, about 14 units of the clock.
        var turn = Turn * MathF.Sin((float)(Clock.Now - _begin) * TurnSpeed);
        // If the swing goes from 20 to 21 degrees, the model is turned by 1. Setting the angle
        // itself would undo what the player turned by hand.
        m_view.viewer.space.modelRoot.LocalRotation *= Angles.ToRotation(new(0, turn - _turn, 0));
        _turn = turn;
    }

    void ShowStyle(SceneObject row, int index)
    {
        if (index >= Options.Count)
            return;
        var cell = row.Get<SalonStyleCell>()!;
        var option = Options[index];
        cell.text.Value = GetSalonItemName(m_currentType, option.ID);
        cell.priceText.ShowPrice(option, index == m_currentIndex);
        // The remembered row decides the state, so a picked option is still on when it scrolls
        // back into view. Offer sets that state silently, so filling a row does not count as a
        // click.
        cell.toggle.Offer(m_view.toggleGroup, index == m_selectedIndex, () => OnClick(index));
        ShowPicture(cell, option.ID);
    }

    void ShowColor(SceneObject row, int index)
    {
        if (index >= Options.Count)
            return;
        var cell = row.Get<SalonColorCell>()!;
        var option = Options[index];
        cell.mainText.Value = GetSalonItemName(m_currentType, option.ID);
        // A colour without an entry in its table is shown as white.
        cell.colorImage.Color = (m_currentType == SalonType.SkinColor ? GetSkinColorInfo(option.ID) : GetHairColorInfo(option.ID))?.color ?? Color.White;
        cell.priceText.ShowPrice(option, index == m_currentIndex);
        cell.toggle.Offer(m_view.toggleGroup, index == m_selectedIndex, () => OnClick(index));
    }

    /// <summary>
    /// Payment and reset are possible only while a pick differs from the original. The sum covers
    /// the changed kinds alone: a hairstyle for 500 and a hair colour for 200 give 700.
    /// </summary>
    void ShowSum()
    {
        m_view.resetButton.Interactable = m_salonData.IsChangeAny;
        m_view.payButton.Interactable = m_salonData.IsChangeAny;
        m_view.payButtonText.Value = m_salonData.IsChangeAny
            ? $"{StringTable.GetStringTable(HairSalonMenuUI9)}: {m_salonData.NeedMoney.MoneyText().MoneyPrefixed()}"
            : StringTable.GetStringTable(HairSalonMenuUI9);
    }

    void ShowHeadButton() => m_view.headEnableButtonText.Value = StringTable.GetStringTable(m_salonData.DisplayHeadArmor ? HairSalonMenuUI3 : HairSalonMenuUI2);
}
