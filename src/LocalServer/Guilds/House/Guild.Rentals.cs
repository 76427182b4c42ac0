namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>The places of its hall that it has bought to rent something in, beside those that come with the hall.</summary>
    public List<int> RentalPlaces = [];

    /// <summary>What it rents, by the place.</summary>
    public Dictionary<int, Rental> Rentals = [];
}

/// <param name="Facility">What is rented.</param>
/// <param name="End">Until when.</param>
public sealed record Rental(int Facility, DateTimeOffset End);
