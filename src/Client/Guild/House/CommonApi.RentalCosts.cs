public partial class CommonApi
{
    /// <summary>Guild points for some days with a facility. Each day makes all of them cheaper, until they cost nothing.</summary>
    public static int CalculateGuildFacilityRentalGP(int rental_gp_par_day, int rental_day)
    {
        var free = GlobalResources.instance.constData.guildRoomRentalCostBaseValue;
        var full = rental_gp_par_day * rental_day;
        return Math.Max(full - (int)(rental_day / free * full), 0);
    }
}
