public class MasterDataHandlerTests
{
    sealed class Handle(int key) : MasterDataHandlerInt<string>(key)
    {
        public int Lookups { get; private set; }
        public string? Element => element;

        public int Key
        {
            set => key = value;
        }

        protected override string? masterElement
        {
            get
            {
                Lookups++;
                return key == 5 ? null : $"row {key}";
            }
        }
    }

    [Fact]
    public void CachedRecordIsKeptUntilItsKeyChanges()
    {
        var handle = new Handle(3);
        Assert.True(handle.isValid);
        handle.Key = 3;
        Assert.Equal(("row 3", 1), (handle.Element, handle.Lookups));
        handle.Key = 4;
        Assert.Equal(("row 4", 2), (handle.Element, handle.Lookups));
    }

    [Theory]
    [InlineData(0, null, 0)]
    [InlineData(5, null, 2)]
    [InlineData(-1, "row -1", 1)]
    public void RecordHandleIsValidOnlyWithPositiveExistingKey(int key, string? element, int lookups)
    {
        var handle = new Handle(key);
        Assert.Equal(element, handle.Element);
        Assert.False(handle.isValid);
        Assert.Equal(lookups, handle.Lookups);
    }
}
