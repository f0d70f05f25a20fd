namespace Game;

/// <summary>The boosts that a creature or egg has received.</summary>
[Flags]
public enum FeverEffectType
{
    None = 0,
    Growth_VIP = 2,
    Growth_Tower = 4,
    Mating_Fever = 8,
    Mating_Nest = 16,
    Mating_VIP = 32,
    Mating_Tower = 64,
    Mating_Pheromone = 128,
    Incubating_Fever = 256,
    Incubating_Boost = 512,
    Incubating_VIP = 1024,
    Incubating_Tower = 2048,
    Mutation_Nest = 4096,
    Mutation_Pheromone = 8192,
}
