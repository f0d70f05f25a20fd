namespace Game.Tests;

public class SessionDataManagerTests
{
    readonly SessionDataManager _session = new();

    [Fact]
    public void A_value_of_another_kind_reads_as_none()
    {
        _session.WriteData("score", "5");
        Assert.Equal(0, _session.ReadData<int>("score"));
        Assert.Null(_session.ReadData<List<string>>("score"));
        _session.WriteData("score", 5);
        Assert.Equal(5, _session.ReadData<int>("score"));
        _session.Clear();
        Assert.Equal(0, _session.ReadData<int>("score"));
    }

    [Fact]
    public void A_sequence_reads_as_a_list_of_its_own()
    {
        var chosen = new[] { Define.ItemType.Bone, Define.ItemType.Hide };
        _session.WriteData("chosen", chosen.Where(_ => true));
        Assert.Equal(chosen, _session.ReadData<List<Define.ItemType>>("chosen")!);
        Assert.Null(_session.ReadData<List<string>>("chosen"));
    }
}
