using System.Text;

namespace Game;

/// <summary>Simple tables: fields between commas, trimmed. Quotation marks only protect commas.</summary>
public class CSVReader
{
    public List<string[]> ReadCSV(string filePath) => [.. File.ReadLines(filePath).Select(ParseCSVLine)];

    public string[] ParseCSVLine(string line)
    {
        var fields = new List<string>();
        var field = new StringBuilder();
        var quoted = false;
        foreach (var c in line)
        {
            if (c == '"') quoted = !quoted;
            else if (c == ',' && !quoted)
            {
                fields.Add(field.ToString().Trim());
                field.Clear();
            }
            else field.Append(c);
        }
        fields.Add(field.ToString().Trim());
        return [.. fields];
    }
}
