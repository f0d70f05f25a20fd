namespace Server;

/// <summary>How far somebody has come after so many days of ordinary play. Nothing in it ever falls.</summary>
public static class Pace
{
    static readonly double[] _days = [0, 1, 3, 7, 14, 30, 60, 120, 400];

    public static int Level(double days) => At(days, [1, 17, 32, 62, 99, 148, 208, 284, 480]);
    public static int Hatches(double days) => At(days, [1, 200, 600, 1340, 2290, 3650, 5600, 8660, 19_000]);
    public static int Hunts(double days) => At(days, [0, 21, 64, 180, 360, 740, 1650, 4000, 15_000]);
    public static int Loots(double days) => At(days, [0, 4, 12, 32, 66, 140, 310, 700, 2600]);
    public static int Looks(double days) => At(days, [2, 9, 17, 30, 52, 96, 150, 210, 300]);
    public static int Boss(double days) => At(days, [0, 2, 5, 10, 18, 32, 56, 95, 260]);
    public static int Map(double days) => At(days, [1, 1, 1, 2, 3, 3, 4, 5, 5]);

    static int At(double days, double[] reached)
    {
        var i = Array.FindLastIndex(_days, day => day <= days);
        if (i < 0) return (int)reached[0];
        if (i == _days.Length - 1) i--;
        return (int)(reached[i] + (reached[i + 1] - reached[i]) * (days - _days[i]) / (_days[i + 1] - _days[i]));
    }
}
