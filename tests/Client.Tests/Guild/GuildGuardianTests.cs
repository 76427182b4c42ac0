/// <summary>
/// Types 3 into the rows of a delivery popup with five materials, submits, and checks that the
/// callback receives one pair of item number and count per row, in row order.
/// </summary>
public class GuildGuardianTests : WindowTest
{
    [Fact]
    public void GuardianMaterialAmountsAreEnteredSeparately()
    {
        var results = new List<(int itemNo, int count)>();
        var popup = GuildGuardianSummonDeliveryPopupView.Create([.. Enumerable.Range(1, 5)
            .Select(no => new GuildGuardianSummonSelectData.DeliveredItemInfo(new() { itemNo = no, jpName = "Wool" }, 0, 40, 60))]);
        popup.onSubmitButton = results.AddRange;
        Settle();
        // Return ends the entry in one row before the next is clicked.
        foreach (var row in popup.Object.GetAllBelow<GuildGuardianSummonDeliveryBar>())
        {
            Click(row.countInput.inputField!);
            Input.Type("3");
            Tap(KeyCode.Return);
        }
        Click(popup.submitButton);
        Assert.Equal([(1, 3), (2, 3), (3, 3), (4, 3), (5, 3)], results);
    }
}
