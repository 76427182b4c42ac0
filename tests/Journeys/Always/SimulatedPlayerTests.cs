/// <summary>
/// Lets a simulated player act at random for some minutes and looks for faults. The program in bench/Lives does the same for a whole night.
/// </summary>
[Collection("engine")]
public sealed class SimulatedPlayerTests
{
    [Fact]
    public void GameRulesStayIntactWhileSimulatedPlayerActsAtRandom()
    {
        using var life = new EverydayLife(seed: 109);
        life.Play(minutes: 2);
        Assert.True(life.Faults.Count == 0, string.Join("\n\n", life.Faults));
    }
}
