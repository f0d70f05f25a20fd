namespace Game;

/// <summary>Where things come from. The first seven have a sign in the bag.</summary>
[Flags]
public enum GetInfo { None = 0, Hunt = 1, Quest = 2, Shop = 4, BoneShop = 8, Event = 16, Tribe = 32, TribeShop = 64, Warlord = 128 }
