/// <summary>
/// Checks rental prices: at 100 a day, seven days cost 90 each, and 70 or 90 days cost 0.
/// </summary>
public class FacilityRentalTests : GameTest
{
    [Theory]
    [InlineData(100, 1, 99)]
    [InlineData(100, 7, 630)]
    [InlineData(100, 70, 0)]
    [InlineData(100, 90, 0)]
    public void LongerGuildFacilityRentalIsCheaperPerDay(int day, int days, int cost) => Assert.Equal(cost, CommonApi.CalculateGuildFacilityRentalGP(day, days));
}
