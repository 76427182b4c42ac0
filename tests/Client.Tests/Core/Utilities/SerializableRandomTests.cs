/*
 * Checks a random generator whose state can be saved as XML. Its numbers are compared with those
 * of .NET's seeded Random, and a copy restored from XML must continue where the saved one stopped.
 * Damaged state and invalid limits must be refused with particular exceptions.
 */
using System.Xml.Serialization;

public class SerializableRandomTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(12345)]
    [InlineData(-7)]
    [InlineData(int.MaxValue)]
    [InlineData(int.MinValue)]
    public void RandomNumbersMatchStandardGenerator(int seed)
    {
        // .NET uses the same algorithm for random generators with a seed, so its results can be compared.
        var expected = new Random(seed);
        var random = new SerializableRandom(seed);
        // Both generators must receive the same calls in the same order, since each draw advances
        // the state. The full int span is wider than int.MaxValue, which the generator has to
        // treat as a case of its own.
        for (var i = 0; i < 200; i++)
        {
            Assert.Equal(expected.Next(), random.Next());
            Assert.Equal(expected.Next(100), random.Next(100));
            Assert.Equal(expected.Next(-5, 5), random.Next(-5, 5));
            Assert.Equal(expected.Next(int.MinValue, int.MaxValue), random.Next(int.MinValue, int.MaxValue));
            Assert.Equal(expected.NextDouble(), random.NextDouble());
        }
        byte[] bytes = new byte[9], expectedBytes = new byte[9];
        random.NextBytes(bytes);
        expected.NextBytes(expectedBytes);
        Assert.Equal(expectedBytes, bytes);
    }

    [Fact]
    public void SavedRandomGeneratorContinuesItsSequence()
    {
        var random = new SerializableRandom(5);
        // One draw before saving moves the state off its seed, so a copy that merely started again
        // from the seed would fail.
        random.Next();
        var read = CommonUtilBase.DeepCopyPassXml(new Save { Random = random, After = 3 });
        // After follows Random in the XML, so reading 3 shows that the generator consumed its own
        // element completely.
        Assert.Equal(3, read.After);
        // Sixty draws go once round the algorithm's table of 55 values, so a wrongly restored
        // entry would show.
        Assert.Equal([.. Enumerable.Range(0, 60).Select(_ => random.Next())], Enumerable.Range(0, 60).Select(_ => read.Random!.Next()));
    }

    /// <summary>
    /// XmlSerializer needs a public type with public members and a parameterless constructor.
    /// </summary>
    public class Save
    {
        public SerializableRandom? Random;
        public int After;
    }

    [Theory]
    [InlineData("56", "1")]
    [InlineData("1", "x")]
    [InlineData("1", "0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0")]
    public void DamagedRandomGeneratorStateIsRefused(string inext, string seeds)
    {
        using var xml = new StringReader($"<SerializableRandom inext='{inext}' inextp='1' SeedArray='{seeds}'/>");
        var error = Assert.Throws<InvalidOperationException>(() => new XmlSerializer(typeof(SerializableRandom)).Deserialize(xml));
        // XmlSerializer wraps errors raised while reading, so the generator's own FormatException
        // is the inner one.
        Assert.IsType<FormatException>(error.InnerException);
    }

    [Fact]
    public void RandomGeneratorRefusesInvalidLimits()
    {
        var random = new SerializableRandom(1);
        // Equal limits are valid and return the lower one; a maximum of 0 returns 0.
        Assert.Equal((5, 0), (random.Next(5, 5), random.Next(0)));
        // StartsWith is used because .NET can append the parameter's name to the message.
        Assert.StartsWith("Argument_MinMaxValue:minValue,maxValue", Assert.Throws<ArgumentOutOfRangeException>(() => random.Next(2, 1)).Message);
        Assert.StartsWith("ArgumentOutOfRange_MustBePositive:maxValue", Assert.Throws<ArgumentOutOfRangeException>(() => random.Next(-1)).Message);
    }
}
