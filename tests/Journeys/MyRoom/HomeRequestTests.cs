using System.Collections;

/// <summary>The server answers all requests about houses that the developers' panel can send.</summary>
public sealed class HomeRequestTests : FieldJourney
{
    [Fact]
    public void ServerAnswersEveryRequestAboutHomes()
    {
        EnterField();
        var owner = OnServer!.Character;
        owner.Level = 10;
        owner.Money = 50_000;
        var friend = Invite("Suli");
        owner.Friends.Add(friend.No);
        Server.Characters.Find(friend.No)!.Friends.Add(owner.No);
        var panel = new SceneObject("Requests").Add<MyRoomApiDebug>();
        (Func<IEnumerator> task, string answer)[] tasks =
        [
            (panel.ShowMyRoomBaseInfo, "MYROOM_HAS_NOT_BEEN_OPENED"), (panel.OpenMyRoom, "OK"), (panel.ShowMyRoomLayoutInfo, "OK"),
            (panel.AddFriend, "OK"), (panel.ShowFriendInfo, "OK"), (() => panel.ShowCheckEnter(true), "MYROOM_HAS_NOT_BEEN_OPENED"), (panel.RemoveFriend, "OK"),
            (panel.ChangeOpenStatus, "OK"), (panel.ShowEnableRooms, "OK"), (panel.ShowMyRoomGarage, "OK"), (panel.PurchaseMyRoomItemTest, "INVAILD_STATE"),
            (panel.ShowDeliveryInfo, "MYROOM_DELIVER_STATUS_EMPTY"), (panel.DeliveryItemTest, "TOO_LOW_COSTITEM"), (panel.StartCreate, "MYROOM_NOT_YET_DERIVERY"),
            (panel.ShowCreateInfo, "OK"), (panel.ReceiveCreate, "MYROOM_INVALID_SLOT_INDEX"),
            (() => panel.ChangeMyRoomLayout(LayoutChange.Remove), "INVAILD_STATE"), (panel.FinishLayoutChange, "INVAILD_STATE"),
            (panel.OpenMyRoom, "MYROOM_NOT_ENOUGH_HOUSING_LEVEL"), (panel.ShowSelectableMyRoomTypes, "OK"), (panel.ChangeMyRoomType, "MYROOM_INVALID_TYPE_ID"),
        ];
        foreach (var (task, answer) in tasks)
        {
            var run = panel.StartTask(task());
            Until(() => run.IsDone, answer, seconds: 5);
            Assert.EndsWith($" GAMEAPIRESULT_{answer}.", Logged.Last(line => line.Subject == "room").Text);
        }
    }
}
