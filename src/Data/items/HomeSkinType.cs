namespace Game;

/// <summary>What a home skin dresses.</summary>
public enum HomeSkinType
{
    egg = 0,
    icebox = 1,
    foodspot = 2,
    mbr = 3,
    tomb = 4,
    dailysupply = 5,
    nest = 6,
    background = 7,
}
