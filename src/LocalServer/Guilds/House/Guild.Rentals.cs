namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Places for rented facilities that the guild has bought. The first ones come with the hall.</summary>
    public List<int> RentalPlaces = [];

    /// <summary>Rented facilities, by place.</summary>
    public Dictionary<int, Rental> Rentals = [];
}

/// <param name="Facility">Number of the rented facility.</param>
/// <param name="End">End of the rental.</param>
public sealed record Rental(int Facility, DateTimeOffset End);
