/*
 * Writes a letter to one player and can attach one kind of item from the bag. OnStartContent takes
 * the receiver from mailInfo, if there is one, and ties the two buttons to ToSelectTask and
 * ItemSelectTask. These fill the fields that WhyNot checks and Send passes on. Keep and GoOn store
 * and restore the same fields as a draft, for which PutBack looks up the item in the bag again.
 */
using System.Collections;
using Equip;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page for writing a letter to a single player, with an item from the bag if wanted.</summary>
public sealed class AttachMailCreateContentController : MailCreateContentController
{
    int sendToPlayerId;
    string? receiverName;
    /// <summary>
    /// Belongs together with attachItemCount: without an item the count is 0, and Send passes 0 for
    /// both.
    /// </summary>
    Bag? attachSelectItem;
    int attachItemCount;

    protected override MailGroup draftGroup => MailGroup.SelfSend;
    protected override bool isAttachmentMail => true;
    protected override bool hasReceiver => sendToPlayerId > 0;

    static int attachWeightMax => GlobalResources.instance.constData.mailAttachWeightMax;

    protected override void OnStartContent()
    {
        view.groupSend = false;
        view.attachEnable = !GameConstants.CheckMailTradeBlockLang((int)uiLanguageType);
        view.SetItem(null, 0);
        sendToPlayerId = mailInfo?.player_no ?? 0;
        // hasReceiver reads sendToPlayerId, so the line above must come first. A receiver given by
        // mailInfo is fixed.
        view.fixedSendTo = hasReceiver;
        SetReceiver(sendToPlayerId, mailInfo?.player_name);
        view.toSelectButton.OnClick.Add(() => StartOnce(ToSelectTask));
        view.attachSelectButton.OnClick.Add(() => StartOnce(ItemSelectTask));
    }

    protected override void Keep(UnfinishedLetter letter)
    {
        letter.Receivers = [sendToPlayerId];
        letter.Names = receiverName;
        // The unique number is kept instead of the item itself, because the bag may have changed
        // when the draft is opened.
        letter.Thing = attachSelectItem is { } item ? (item.itemUniqueNo, attachItemCount) : null;
    }

    protected override void GoOn(UnfinishedLetter letter)
    {
        // Keep stores exactly one number, even if it is 0, so the first entry exists.
        SetReceiver(letter.Receivers[0], letter.Names);
        if (letter.Thing is { } thing)
            StartOnce(() => PutBack(thing.uid, thing.count));
    }

    /// <summary>
    /// The cast to long keeps the product from overflowing: 50,000 x 50,000 is 2,500,000,000, more
    /// than an int can hold. A weight equal to the limit is allowed.
    /// </summary>
    protected override string? WhyNot() => base.WhyNot()
        ?? (attachSelectItem?.itemElement is { } item && (long)item.weight * attachItemCount > attachWeightMax ? GetStringTable(MailMakeUI31, attachWeightMax) : null);

    protected override IEnumerator Send(Action<ServerApiResult> dst, string title, string message)
    {
        var result = GAMEAPIRESULT_FAIL;
        // The answer goes to the caller and is also kept here, because the bag is adjusted only
        // after success.
        yield return CommonApi.MailPostStart(answer => dst(result = answer), MailGroup.Friend, sendToPlayerId, title, message,
            attachSelectItem?.itemUniqueNo ?? 0, attachItemCount);
        if (result == GAMEAPIRESULT_OK && attachSelectItem is { } item)
            yield return MailListData.BagChanged(item.itemNo, -attachItemCount);
    }

    protected override string Refusal(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_TOO_LOW_LV => GetStringTable(MailMakeUI30),
        GAMEAPIRESULT_BAD_TIMING => LettersAreUnread,
        // The receiver's character has been deleted.
        GAMEAPIRESULT_INVAILD_PARAMETER => $"{GetStringTable(ProfileUI6)}\n{base.Refusal(result)}",
        _ => base.Refusal(result),
    };

    IEnumerator ToSelectTask()
    {
        // An empty choice clears the former receiver.
        yield return ChooseFriends(1, friends => SetReceiver(friends.FirstOrDefault()?.inCharaNo ?? 0, friends.FirstOrDefault()?.inCharaName));
    }

    void SetReceiver(int no, string? name)
    {
        sendToPlayerId = no;
        receiverName = name;
        view.SetToCharaName(name);
    }

    IEnumerator ItemSelectTask()
    {
        Bag[] things = [];
        yield return CommonUtilBase.WhileConnecting(Fetch(found => things = found));
        Bag? chosen = null;
        var picker = TargetItemSelectController.Create(item => chosen = item, things, GetStringTable(GuildPointGetBagUI1));
        frameWindow.frameWindowNavigation.PushFrameWindow(picker, isOverlay: false);
        yield return picker;
        // Closing the picker without a choice leaves chosen null and so removes an item attached
        // before.
        attachSelectItem = chosen;
        attachItemCount = chosen is null ? 0 : 1;
        if (chosen is { itemCount: > 1 } pile)
        {
            // From a pile of 250 with a maxStack of 100, at most 100 pieces can be attached.
            var most = Math.Min(pile.itemCount, pile.itemElement!.maxStack);
            var dialog = CountInputDialogWithItem.Create(answer => attachItemCount = answer.result ? answer.inputCount : 0, most, 1, most,
                GetStringTable(NoticeMailUI6), GetStringTable(ItemDestroyUI2));
            dialog.itemCell.SetInfo(new(pile, null, 0, isCloneItem: false));
            yield return dialog;
            if (attachItemCount == 0)
                attachSelectItem = null;
        }
        view.SetItem(attachSelectItem, attachItemCount);
    }

    // Attaches the item of a draft again, if the player still has it and it can be sent.
    IEnumerator PutBack(long uid, int count)
    {
        Bag[] things = [];
        yield return CommonUtilBase.WhileConnecting(Fetch(found => things = found));
        // Fetch leaves out items that cannot be sent, so one that has been locked since, for
        // example, is not attached again.
        if (Array.Find(things, thing => thing.itemUniqueNo == uid) is not { itemCount: > 0 } item)
            yield break;
        attachSelectItem = item;
        // A draft with 5 pieces gets 3 if only 3 are left.
        attachItemCount = Math.Min(count, item.itemCount);
        view.SetItem(item, attachItemCount);
    }

    /// <summary>Calls back with the items that can be sent by letter.</summary>
    static IEnumerator Fetch(Action<Bag[]> dst)
    {
        var bag = Array.Empty<Bag>();
        var checker = new ConsumableEquipChecker();
        yield return CommonUtil.GetGivableItemList(items => bag = items);
        yield return checker.Initialize();
        dst([.. bag.Where(item => CanAttach(item) && !checker.CheckConsumable(item.itemUniqueNo))]);
    }

    /// <summary>
    /// All conditions must hold. An item without itemElement is refused, which lets ItemSelectTask
    /// read maxStack without a check.
    /// </summary>
    static bool CanAttach(Bag item) =>
        item is { enable_mail_attach: true, locked: false, arousal_count: null or 0, monster_type: <= 0, tradeState: <= 1, _released_character_no: 0 }
        && item.itemElement is { isTradeMaster: true };
}
