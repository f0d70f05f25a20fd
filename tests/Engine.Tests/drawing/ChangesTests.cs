namespace Engine.Tests;

public class ChangesTests
{
    [Fact]
    public void A_window_that_grew_during_a_frame_is_drawn_anew_in_the_next()
    {
        var (list, changes) = (new QuadList(), new Changes());
        list.Clear(new(1242, 2688));
        changes.Find(list, 1920, 1040);

        list.Clear(new(4962, 2688));

        Assert.Equal(1920 * 1040, Assert.Single(changes.Find(list, 1920, 1040)).Size);
    }
}
