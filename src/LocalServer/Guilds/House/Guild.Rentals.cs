namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Slots for rented facilities that the guild has bought. The first ones come with the hall.</summary>
    public List<int> RentalPlaces = [];

    /// <summary>Rented facilities, by slot.</summary>
    public Dictionary<int, Rental> Rentals = [];
}

/// <param name="Facility">ID of the rented facility.</param>
/// <param name="End">End of the rental.</param>
public sealed record Rental(int Facility, DateTimeOffset End);
