/// <summary>Somebody has his things made better by the smiths of the town.</summary>
public sealed class SmithJourneyTests : BagJourney
{
    [Fact]
    public void EveryWindowLeadsBackToTheSmith()
    {
        EnterField();
        Visit("Tolla");
        Choose<Button>("Upgrade");
        Window<ItemListContentView>();
        Leave();
        Until(() => Scenes.FindComponent<MenuWindowBase>() is { Object.ActiveInHierarchy: true }, "the menu", seconds: 5);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }
}
