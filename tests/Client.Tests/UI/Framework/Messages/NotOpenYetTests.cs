public class NotOpenYetTests : WindowTest
{
    [Fact]
    public void UnavailableFeatureNoticeIsShownTemporarily()
    {
        StringTable.DoorIsClosed = "closed";
        NotOpenYet.Tell("the moon");
        Step();
        var notice = Assert.Single(Ui.Object.GetAllBelow<Text>(), text => text.Value == "closed");
        Step(600);
        Assert.False(notice.Exists());
    }
}
