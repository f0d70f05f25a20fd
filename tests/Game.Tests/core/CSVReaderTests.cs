namespace Game.Tests;

public class CSVReaderTests
{
    [Fact]
    public void Quotation_marks_protect_commas() => Assert.Equal(["a", "b, c", "d", ""], new CSVReader().ParseCSVLine("""a, "b, c" ,d,"""));
}
