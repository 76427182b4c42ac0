public partial class CommonApi
{
    /// <summary>
    /// Returns the price in guild points for renting land. The discount on the total price grows with the number of days, until the land is
    /// free.
    /// </summary>
    public static int CalculateGuildFacilityRentalGP(int rental_gp_par_day, int rental_day)
    {
        var free = GlobalResources.instance.constData.guildRoomRentalCostBaseValue;
        var full = rental_gp_par_day * rental_day;
        return Math.Max(full - (int)(rental_day / free * full), 0);
    }
}
