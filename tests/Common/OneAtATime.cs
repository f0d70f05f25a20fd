// Loop, clock and design data belong to the process, so these tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
