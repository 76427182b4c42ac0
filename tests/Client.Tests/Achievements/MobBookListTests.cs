using static MobBookListGetResponse;
using static ServerApiResult;

public sealed class MobBookListTests : FieldTest
{
    [Theory]
    [InlineData(GAMEAPIRESULT_OK, "0 300 600", 612)]
    [InlineData(GAMEAPIRESULT_FAIL, "0 300", 300)]
    public void ListIsRequestedInPagesUntilTheLastOrAFailure(ServerApiResult second, string offsets, int count)
    {
        var asked = new List<int>();
        server.Answer<MobBookListGetRequest>(request =>
        {
            asked.Add(request.offset);
            return request.offset == 300 && second != GAMEAPIRESULT_OK ? new MobBookListGetResponse { result = second } : new()
            {
                result = GAMEAPIRESULT_OK,
                data = new() { hasNext = request.offset < 600, mobInfoS = new MobInfo[request.offset < 600 ? 300 : 12], offset = request.offset + 300 },
            };
        });
        (ServerApiResult, int) found = default;
        NetManager.inst.StartTask(CommonApi.MobBookListGetAll((result, mobs) => found = (result, mobs.Length)));
        Settle();
        Assert.Equal((second, count), found);
        Assert.Equal(offsets, string.Join(' ', asked));
    }
}
