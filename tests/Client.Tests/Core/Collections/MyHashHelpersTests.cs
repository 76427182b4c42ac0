/// <summary>
/// Checks prime sizes for hash tables: a minimum of 4 gives 7, not 5, so GetPrime need not return
/// the nearest prime.
/// </summary>
public class MyHashHelpersTests
{
    [Theory]
    [InlineData(-5, 3)]
    [InlineData(3, 3)]
    [InlineData(4, 7)]
    [InlineData(7199369, 7199369)]
    [InlineData(7199370, 7199371)]
    [InlineData(int.MaxValue, int.MaxValue)]
    public void PrimeIsAtLeastRequestedMinimum(int min, int prime) => Assert.Equal(prime, MyHashHelpers.GetPrime(min));

    /// <summary>
    /// 49 is 7 * 7, so it is caught only if the divisor search includes the square root.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, true)]
    [InlineData(4, false)]
    [InlineData(49, false)]
    [InlineData(2147483629, true)]
    public void PrimeNumbersAreRecognised(int candidate, bool isPrime) => Assert.Equal(isPrime, MyHashHelpers.IsPrime(candidate));
}
