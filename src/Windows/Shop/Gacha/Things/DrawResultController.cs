using System.Collections;
using SystemExtension.GameNumber;
using static BoxGameGachasElement;
using static GameGachasElement;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// Base class of the windows that list the prizes of a draw, and say where they are: in the bag, in storage or in a letter.
/// </summary>
public abstract class DrawResultController : FrameWindowController
{
    bool isProcessing;

    /// <summary>A prize in the list.</summary>
    /// <param name="No">ID of the item.</param>
    /// <param name="Count">Number of pieces as text.</param>
    /// <param name="IsBest">Whether it was the best prize of a box.</param>
    /// <param name="IsInGarage">Whether the prize is in storage; null for pets, which are stored elsewhere.</param>
    protected readonly record struct Prize(int No, string Count, bool IsBest, bool? IsInGarage);

    /// <summary>Called when the player closes the window.</summary>
    public Action? onBackButtonEvent { get; set; }

    public override string frameTitle => GetStringTable(BoxGameGachaUI21);

    protected abstract Prize[] prizes { get; }
    protected abstract bool isByMail { get; }

    public override void OnStartContent(CategoryInfo info)
    {
        var view = (BoxGameGachaResultContentView)info.contentView!;
        view.messageText.Value = GetSendInventryMessage();
        foreach (var prize in prizes)
        {
            if (GlobalResources.instance.itemData.Find(prize.No) is { } item)
                view.AddRow(item, prize.Count, prize.IsBest).OnClick.Add(() => ShowDetail(item));
        }
        view.button.OnClick.Add(() =>
        {
            if (!isProcessing)
                OnClickBackButton();
        });
    }

    public override void OnClickBackButton()
    {
        if (!canGoBack)
            return;
        onBackButtonEvent?.Invoke();
        onBackButtonEvent = null;
        base.OnClickBackButton();
    }

    protected override IEnumerator StartWindow()
    {
        UISoundManager.PlaySound(Array.Exists(prizes, prize => prize.IsBest) ? UISoundManager.SoundType.RareItem : UISoundManager.SoundType.Gacha);
        ShowPage(BoxGameGachaResultContentView.path);
        yield break;
    }

    string GetSendInventryMessage()
    {
        if (isByMail)
            return GetStringTable(BoxGameGachaUI15);
        var places = prizes.Select(prize => prize.IsInGarage).OfType<bool>().Distinct().ToArray();
        return places switch
        {
            [] => "",
            [true] => GetStringTable(BoxGameGachaUI17),
            [false] => GetStringTable(BoxGameGachaUI16),
            _ => GetStringTable(BoxGameGachaUI18),
        };
    }

    void ShowDetail(ItemElement item)
    {
        if (isProcessing)
            return;
        isProcessing = true;
        ItemDetailController.Create(item, frameWindowNavigation).onCloseWindowEvent.Add(() => isProcessing = false);
    }
}

/// <summary>The window with the prizes of a draw from a prize box.</summary>
public sealed class BoxGameGachaResultController : DrawResultController
{
    BoxGachaDrawResponsePacket responsePacket = null!;
    SendLocation sendLocation;

    protected override bool isByMail => sendLocation == SendLocation.GMMail;

    protected override Prize[] prizes =>
    [
        .. responsePacket.get_pet_infoS!.Select(pet => new Prize(pet.item_no, Count(pet.amount), pet.reset_flg, null)),
        .. responsePacket.get_item_infoS!.Select(item => new Prize(item.item_no, Count(item.item_amount), item.reset_flg, item.garage_flg)),
    ];

    public static BoxGameGachaResultController Create(BoxGachaDrawResponsePacket responsePacket, SendLocation sendLocation, FrameWindowNavigation navi)
    {
        var window = Create<BoxGameGachaResultController>(navi);
        window.responsePacket = responsePacket;
        window.sendLocation = sendLocation;
        return window;
    }

    static string Count(int count) => $"x {count.DigitText()}";
}

/// <summary>The window with the prizes of a draw whose number of prizes is not limited.</summary>
public sealed class GameGachaResultController : DrawResultController
{
    GameGachaDoResponse responsePacket = null!;
    SEND_LOCATION sendLocation;

    protected override bool isByMail => sendLocation == SEND_LOCATION.GM_MAIL;

    protected override Prize[] prizes =>
    [
        .. responsePacket.gain_pet_infoS!.Select(pet => new Prize(pet.pet_symbol_item_no, Count(pet.amount), false, null)),
        .. responsePacket.gain_item_infoS!.Select(item => new Prize(item.item_no, Count(item.amount), false, item.is_garage)),
    ];

    public static GameGachaResultController Create(GameGachaDoResponse responsePacket, SEND_LOCATION sendLocation, FrameWindowNavigation navi)
    {
        var window = Create<GameGachaResultController>(navi);
        window.responsePacket = responsePacket;
        window.sendLocation = sendLocation;
        return window;
    }

    static string Count(int count) => $"{GameConstants.countPrefix}{count}";
}
