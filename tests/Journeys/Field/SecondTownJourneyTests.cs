/// <summary>In the second chapter, players walk from Low Loom to Tether Quay.</summary>
public sealed class SecondTownJourneyTests : FieldJourney
{
    const int Quay = 10002, Rise = 10101, Steps = 10102, Kiln = 10103, Ledge = 10104;

    [Fact]
    public void SecondTownAndAllItsNpcsAreReachableOnFoot()
    {
        EnterField();
        // Gives the character such a high level that monsters on the way do no harm.
        OnServer!.Character.Level = 60;
        foreach (var field in (int[])[Rise, Steps, Kiln, Ledge, Quay])
        {
            GoThroughPortal(field);
            Rest();
        }
        foreach (var person in GlobalResources.instance.npcData.FindAll(Quay).DistinctBy(person => person.position))
        {
            Until(() =>
            {
                Own.goal ??= person.position;
                return Vector3.Distance(Own.Transform.Position, person.position) < 2;
            }, person.name, seconds: 40);
            Own.goal = null;
        }
        GoThroughPortal(Ledge);
        // After the first visit to the quay, players can return there by wind ferry.
        Assert.True(MainTowerTransportElement.CheckClearCondition(601, MainTowerTransportElement.ConditionType.Achievement));
    }
}
