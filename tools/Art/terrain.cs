#:project ../../src/Server
// The ground of the tribes' fields for terrain.py: a line for each, with a digit for the state of each tile.
foreach (var field in Enumerable.Range(1, Game.TribeFields.Count))
    Console.WriteLine(string.Concat(Server.Terrain.Make(field).Select(tile => (int)tile.TileState)));
