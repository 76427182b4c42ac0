public class NotOpenYetTests : WindowTest
{
    [Fact]
    public void ThePlayerReadsItForAMoment()
    {
        NotOpenYet.Tell("the moon");
        Step();
        var notice = Assert.Single(Ui.Object.GetAllBelow<Text>(), text => text.Value.Contains("closed"));
        Step(600);
        Assert.False(notice.Exists());
    }
}
