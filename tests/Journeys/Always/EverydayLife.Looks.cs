/*
 * Plays errands about looks and houses mostly through the client's own windows: a method goes to
 * the place or NPC, chooses buttons and waits with Until for a state that shows the step has
 * worked. DressUp is the exception and only sends packets. Some errands first change the server's
 * data directly, so that the windows have something to offer.
 */
using GELM;
using MyRoomEdit;

// Tasks of the simulated player (errands) that change the character's appearance, and tasks in houses of the player and of friends.
public sealed partial class EverydayLife
{
    const int WhereItIsFurnished = 30102;

    void GoToHairdresser()
    {
        BeOneself();
        Call("Teasel");
        var page = Window<SalonMenuContentView>();
        Until(() => Scenes.FindComponents<SalonStyleCell>().Exists(UIUtil.IsVisible), "styles", seconds: 10);
        // A random style need not make the button pressable, so further styles are picked until
        // one does.
        while (!page.payButton.Interactable)
        {
            Settle();
            Click(Pick(Scenes.FindComponents<SalonStyleCell>().FindAll(UIUtil.IsVisible)).toggle);
        }
        Click(page.payButton);
        Click(Window<SalonPaymentContentView>().payButton);
        AnswerYes();
        Choose<Button>("Show it to the world");
        Until(() => IsFree, "the street", seconds: 10);
    }

    void DressUp()
    {
        // The upper bound is excluded, so this gives one to three garments. Get puts a new item
        // into the bag on the server first, so the request names an item that the player owns.
        for (var n = _chance.Next(1, 4); n > 0; n--)
        {
            Net.SendPacket(new EquipPutOnRequestPacket(Get(Me, item => item.isAvatar), EquipPutOnRequestPacket.EquipPoint.Auto, 0));
            Pass(1);
        }
    }

    void TidyWardrobe()
    {
        // Starts the dialogue with the NPC Moth directly, because a tap would hit the NPC Twill, who stands in front of her.
        GoTo(Town);
        UIManager.MainUIVisible = false;
        Own.StartTask(NPCController.ExecNpcBehaviorTask(_ => NPCController.HandBack(), Tables.npcData.FindAll(person => person.name == "Moth")[0], null));
        Choose<Button>("Put everything away");
        AnswerYes();
        Pass(3);
        Leave();
        Until(() => IsFree, "the street", seconds: 10);
    }

    void TakePartInContest()
    {
        Call("Encore");
        Choose<FrameCategoryView>("Take part");
        var page = Window<AvatarEntryContentView>();
        Until(() => page.entryButton.Interactable, "the own look", seconds: 10);
        // Counted before the click, because an answer that arrived before the count would be
        // missed. A refusal ends the wait just as an acceptance does.
        var told = Messages.Count;
        Click(page.entryButton);
        Pass(1);
        Press("Yes");
        Until(() => Messages.Count > told, "an answer", seconds: 10);
        Leave();
    }

    void AskHousekeeper()
    {
        GoTo(Town);
        GoHome();
        TurnTo("Bobbin");
        // The condition also acts: each check moves the conversation on until the window appears.
        // Talk may be null between two checks, and then nothing is tapped.
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            return Scenes.FindComponent<FrameWindowController>() is not null;
        }, "what Bobbin offers", seconds: 30);
        PressAnything(15);
    }

    void Furnish()
    {
        GoTo(Town);
        GoHome();
        MyRoomEditManager.GetInstance().SetRoomInfo(_ => CommonApi.MapChangeCharactorEditRoom(), Own.playerNo, is_layout_room: true);
        Until(() => Net.channelFieldNo == WhereItIsFurnished && IsPlaying && Scenes.FindComponent<RoomEditIcon>() is not null, "where it is furnished");
        OpenMenu();
        PressAnything(20);
    }

    void VisitFriend()
    {
        Mine.MyRoom ??= new() { Type = 1, Types = [1] };
        // Only visits friends who are online, because the houses of others are closed to visitors.
        foreach (var friend in Mine.Friends.Select(Server.Characters.Find).OfType<Character>())
        {
            if (friend.MyRoom is { } home)
                (home.IsOpenToFriends, home.Guests) = (false, []);
        }
        var kind = Pick([.. Tables.myRoomTypeData.values]);
        Note(kind.type_name);
        // Comes after the loop that closes the friends' houses, which would otherwise close this
        // one too. The random kind also decides which field the visit must end in.
        Server.Characters.Find(Friend.No)!.MyRoom = new() { Type = kind.myroom_type_id, Types = [kind.myroom_type_id], IsOpenToFriends = true };
        Call("Hazel");
        Choose<Button>("Visit a friend");
        Choose<Button>("Visit");
        AnswerYes();
        Until(() => Net.channelFieldNo == kind.field_id && IsPlaying, "a friend's home");
        Pass(5);
    }
}
